import { page } from 'app/core/navigation/page';

export const sellerPageIndex = {
  InformationMaintenance: page<import('./seller/InformationMaintenance').Params>(
    () => require('./seller/InformationMaintenance'),
    { isDoneOnce: 'ending', fromLinks: { o2oShopId: 'text' } },
  ),
  O2OShopConfirmCode: page<import('./seller/O2OShopConfirmCode/O2OShopConfirmCode').Params>(
    () => require('./seller/O2OShopConfirmCode/O2OShopConfirmCode'),
    { isDoneOnce: true, needs: ['type'] },
  ),
  O2OShopInfo: page<import('./seller/O2OShopInfo/O2OShopInfo').Params>(
    () => require('./seller/O2OShopInfo/O2OShopInfo'),
    { needs: ['shopId'], fromLinks: { shopId: 'text' } },
  ),
  O2OShopLogo: page<import('./seller/O2OShopLogo').Params>(() => require('./seller/O2OShopLogo'), {
    needs: ['shopId'],
    fromLinks: { shopId: 'text' },
  }),
  SellerProtocol: page<import('./seller/SellerProtocol').Params>(() => require('./seller/SellerProtocol'), {
    isDoneOnce: true,
    fromLinks: { showBottomBtn: ['true'] },
  }),

  MemberShipReward: page<import('./commission/MemberShipReward').Params>(
    () => require('./commission/MemberShipReward'),
    { fromLinks: { filterType: 'text', currentTab: 'text' } },
  ),
  SellerBill: page<import('./income/SellerBill').Params>(() => require('./income/SellerBill'), {
    fromLinks: { month: 'text', flowTypes: 'text' },
  }),
  SellerOrderDetail: page<import('./order/selling/SellerOrderDetail/SellerOrderDetail').Params>(
    () => require('./order/selling/SellerOrderDetail/SellerOrderDetail'),
    { needs: ['orderId'], fromLinks: { orderId: 'text' } },
  ),
  SellerOrderList: page<import('./order/selling/SellerOrderList/SellerOrderList').Params>(
    () => require('./order/selling/SellerOrderList/SellerOrderList'),
    {
      fromLinks: {
        activeTabIndex: 'text',
        orderId: 'text',
        buyerId: 'text',
        startAt: 'text',
        endAt: 'text',
        sourceStr: 'text',
        rebateStatus: 'text',
        rebateStatuses: 'text',
      },
    },
  ),
  SellerOrderNote: page<import('./order/selling/SellerOrderNote').Params>(
    () => require('./order/selling/SellerOrderNote'),
    { needs: ['orderId'], fromLinks: { orderId: 'text' } },
  ),
  SellerRefundDetail: page<import('./order/selling/SellerRefundDetail/SellerRefundDetail').Params>(
    () => require('./order/selling/SellerRefundDetail/SellerRefundDetail'),
    { needs: ['id'], fromLinks: { id: 'text' } },
  ),
  SellerRefundList: page(() => require('./order/selling/SellerRefundList/SellerRefundList')),
  SellerSaleService: page<import('./order/selling/SellerSaleService').Params>(
    () => require('./order/selling/SellerSaleService'),
    {
      needs: ['orderId', 'operate'],
      fromLinks: {
        orderId: 'text',
        operate: ['returnApply', 'returnApplyConfirmed'],
        orderType: 'text',
        skuId: 'text',
        itemId: 'text',
      },
    },
  ),
  SellerStatistics: page(() => require('./income/SellerStatistics')),

  CentralNotif: page(() => require('./commission/CentralNotif')),
};
