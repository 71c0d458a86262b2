import { definePage } from 'app/core/navigation/definePage';

export const sellerPageIndex = {
  InformationMaintenance: definePage<import('./seller/InformationMaintenance').Params>(
    () => require('./seller/InformationMaintenance'),
    { replaceInHistory: 'ending', deepLinkParams: { o2oShopId: 'text' } },
  ),
  O2OShopConfirmCode: definePage<import('./seller/O2OShopConfirmCode/O2OShopConfirmCode').Params>(
    () => require('./seller/O2OShopConfirmCode/O2OShopConfirmCode'),
    { replaceInHistory: true, requiredParams: ['type'] },
  ),
  O2OShopInfo: definePage<import('./seller/O2OShopInfo/O2OShopInfo').Params>(
    () => require('./seller/O2OShopInfo/O2OShopInfo'),
    { requiredParams: ['shopId'], deepLinkParams: { shopId: 'text' } },
  ),
  O2OShopLogo: definePage<import('./seller/O2OShopLogo').Params>(() => require('./seller/O2OShopLogo'), {
    requiredParams: ['shopId'],
    deepLinkParams: { shopId: 'text' },
  }),
  SellerProtocol: definePage<import('./seller/SellerProtocol').Params>(
    () => require('./seller/SellerProtocol'),
    {
      replaceInHistory: true,
      deepLinkParams: { showBottomBtn: ['true'] },
    },
  ),

  MemberShipReward: definePage<import('./commission/MemberShipReward').Params>(
    () => require('./commission/MemberShipReward'),
    { deepLinkParams: { filterType: 'text', currentTab: 'text' } },
  ),
  SellerBill: definePage<import('./income/SellerBill').Params>(() => require('./income/SellerBill'), {
    deepLinkParams: { month: 'text', flowTypes: 'text' },
  }),
  SellerOrderDetail: definePage<import('./seller/orders/SellerOrderDetail/SellerOrderDetail').Params>(
    () => require('./seller/orders/SellerOrderDetail/SellerOrderDetail'),
    { requiredParams: ['orderId'], deepLinkParams: { orderId: 'text' } },
  ),
  SellerOrderList: definePage<import('./seller/orders/SellerOrderList/SellerOrderList').Params>(
    () => require('./seller/orders/SellerOrderList/SellerOrderList'),
    {
      deepLinkParams: {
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
  SellerOrderNote: definePage<import('./seller/orders/SellerOrderNote').Params>(
    () => require('./seller/orders/SellerOrderNote'),
    { requiredParams: ['orderId'], deepLinkParams: { orderId: 'text' } },
  ),
  SellerRefundDetail: definePage<import('./seller/orders/SellerRefundDetail/SellerRefundDetail').Params>(
    () => require('./seller/orders/SellerRefundDetail/SellerRefundDetail'),
    { requiredParams: ['id'], deepLinkParams: { id: 'text' } },
  ),
  SellerRefundList: definePage(() => require('./seller/orders/SellerRefundList/SellerRefundList')),
  SellerSaleService: definePage<import('./seller/orders/SellerSaleService').Params>(
    () => require('./seller/orders/SellerSaleService'),
    {
      requiredParams: ['orderId', 'operate'],
      deepLinkParams: {
        orderId: 'text',
        operate: ['returnApply', 'returnApplyConfirmed'],
        orderType: 'text',
        skuId: 'text',
        itemId: 'text',
      },
    },
  ),
  SellerStatistics: definePage(() => require('./income/SellerStatistics')),

  CentralNotif: definePage(() => require('./commission/CentralNotif')),
};
