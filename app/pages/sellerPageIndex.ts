import { notBuiltPage, page } from 'app/core/navigation/page';

export const sellerPageIndex = {
  InformationMaintenance: notBuiltPage,
  O2OShopConfirmCode: notBuiltPage,
  O2OShopInfo: notBuiltPage,
  O2OShopLogo: notBuiltPage,
  SellerProtocol: notBuiltPage,

  MemberShipReward: notBuiltPage,
  SellerBill: notBuiltPage,
  SellerOrderDetail: notBuiltPage,
  SellerOrderList: page<import('./order/selling/SellerOrderList/SellerOrderList').Params>(() =>
    require('./order/selling/SellerOrderList/SellerOrderList'),
  ),
  SellerOrderNote: notBuiltPage,
  SellerRefundDetail: notBuiltPage,
  SellerRefundList: notBuiltPage,
  SellerSaleService: notBuiltPage,
  SellerStatistics: notBuiltPage,

  CentralNotif: notBuiltPage,
};
