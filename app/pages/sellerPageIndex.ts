import { notBuiltPage, page } from 'app/core/navigation/page';

export const sellerPageIndex = {
  InformationMaintenance: page<import('./seller/InformationMaintenance').Params>(() =>
    require('./seller/InformationMaintenance'),
  ),
  O2OShopConfirmCode: page<import('./seller/O2OShopConfirmCode/O2OShopConfirmCode').Params>(
    () => require('./seller/O2OShopConfirmCode/O2OShopConfirmCode'),
    { needs: ['type'] },
  ),
  O2OShopInfo: notBuiltPage,
  O2OShopLogo: notBuiltPage,
  SellerProtocol: page<import('./seller/SellerProtocol').Params>(() => require('./seller/SellerProtocol')),

  MemberShipReward: notBuiltPage,
  SellerBill: notBuiltPage,
  SellerOrderDetail: notBuiltPage,
  SellerOrderList: notBuiltPage,
  SellerOrderNote: notBuiltPage,
  SellerRefundDetail: notBuiltPage,
  SellerRefundList: notBuiltPage,
  SellerSaleService: notBuiltPage,
  SellerStatistics: notBuiltPage,

  CentralNotif: page(() => require('./commission/CentralNotif')),
};
