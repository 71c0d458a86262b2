import { page } from 'app/core/navigation/page';

export const sellerPageIndex = {
  InformationMaintenance: page<import('./seller/InformationMaintenance').Params>(
    () => require('./seller/InformationMaintenance'),
    { isDoneOnce: 'ending' },
  ),
  O2OShopConfirmCode: page<import('./seller/O2OShopConfirmCode/O2OShopConfirmCode').Params>(
    () => require('./seller/O2OShopConfirmCode/O2OShopConfirmCode'),
    { isDoneOnce: true, needs: ['type'] },
  ),
  O2OShopInfo: page<import('./seller/O2OShopInfo/O2OShopInfo').Params>(
    () => require('./seller/O2OShopInfo/O2OShopInfo'),
    { needs: ['shopId'] },
  ),
  O2OShopLogo: page<import('./seller/O2OShopLogo').Params>(() => require('./seller/O2OShopLogo'), {
    needs: ['shopId'],
  }),
  SellerProtocol: page<import('./seller/SellerProtocol').Params>(() => require('./seller/SellerProtocol'), {
    isDoneOnce: true,
  }),

  MemberShipReward: page<import('./commission/MemberShipReward').Params>(() =>
    require('./commission/MemberShipReward'),
  ),
  SellerBill: page<import('./income/SellerBill').Params>(() => require('./income/SellerBill')),
  SellerOrderDetail: page<import('./order/selling/SellerOrderDetail/SellerOrderDetail').Params>(
    () => require('./order/selling/SellerOrderDetail/SellerOrderDetail'),
    { needs: ['orderId'] },
  ),
  SellerOrderList: page<import('./order/selling/SellerOrderList/SellerOrderList').Params>(() =>
    require('./order/selling/SellerOrderList/SellerOrderList'),
  ),
  SellerOrderNote: page<import('./order/selling/SellerOrderNote').Params>(
    () => require('./order/selling/SellerOrderNote'),
    { needs: ['orderId'] },
  ),
  SellerRefundDetail: page<import('./order/selling/SellerRefundDetail/SellerRefundDetail').Params>(
    () => require('./order/selling/SellerRefundDetail/SellerRefundDetail'),
    { needs: ['id'] },
  ),
  SellerRefundList: page(() => require('./order/selling/SellerRefundList/SellerRefundList')),
  SellerSaleService: page<import('./order/selling/SellerSaleService').Params>(
    () => require('./order/selling/SellerSaleService'),
    { needs: ['orderId', 'operate'] },
  ),
  SellerStatistics: page(() => require('./income/SellerStatistics')),

  CentralNotif: page(() => require('./commission/CentralNotif')),
};
