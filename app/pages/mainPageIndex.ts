import { definePage } from 'app/core/navigation/definePage';
import type { CashierParams, PaymentRedirectParams, PaymentReturn } from 'app/domain/payment';
import { sharedLink } from './sharedLink';

export const mainPageIndex = {
  CityList: definePage<import('./storeFinder/NearbyStores').Params>(
    () => require('./storeFinder/CityList/CityList'),
    {
      deepLinkParams: { cityId: 'text', cityName: 'text' },
    },
  ),
  DesignPage: definePage<import('./campaign/DesignPage').Params>(() => require('./campaign/DesignPage'), {
    path: 'special_activity_page',
    deepLinkParams: { pageSrc: 'text', pageId: 'text', isPreview: 'text', ...sharedLink },
  }),
  HotSell: definePage(() => require('./campaign/HotSell')),
  NearbyShops: definePage<import('./storeFinder/NearbyShops/NearbyShops').Params>(
    () => require('./storeFinder/NearbyShops/NearbyShops'),
    { path: 'nearby-shops', deepLinkParams: { cityId: 'text', cityName: 'text' } },
  ),
  NearbyStores: definePage<import('./storeFinder/NearbyStores').Params>(
    () => require('./storeFinder/NearbyStores'),
    {
      path: 'nearby-stores',
      deepLinkParams: { cityId: 'text', cityName: 'text' },
    },
  ),
  OnlineShop: definePage(() => require('./campaign/OnlineShop'), { path: 'online-shop' }),
  Shop: definePage<import('./storeFinder/Shop/Shop').Params>(() => require('./storeFinder/Shop/Shop'), {
    deepLinkParams: { shopId: 'text', currentTab: 'text' },
  }),
  ShopDetail: definePage<import('./storeFinder/ShopDetail/ShopDetail').Params>(
    () => require('./storeFinder/ShopDetail/ShopDetail'),
    { requiredParams: ['outerId'], deepLinkParams: { outerId: 'text', cityId: 'text', cityName: 'text' } },
  ),
  ShopMap: definePage<import('./storeFinder/ShopMap').Params>(() => require('./storeFinder/ShopMap'), {
    requiredParams: ['shop'],
  }),
  StoreDetail: definePage<import('./storeFinder/StoreDetail').Params>(
    () => require('./storeFinder/StoreDetail'),
    {
      requiredParams: ['store'],
    },
  ),

  Camera: definePage(() => require('./scanner/Camera')),
  LoginInner: definePage<import('./auth/login/LoginInner/LoginInner').Params>(
    () => require('./auth/login/LoginInner/LoginInner'),
    { isLogin: true, deepLinkParams: { isCompany: ['true'], operation: ['goBack'] } },
  ),

  GroupBuy: definePage<import('./item/GroupBuy/GroupBuy').Params>(() => require('./item/GroupBuy/GroupBuy'), {
    deepLinkParams: {
      itemId: 'text',
      quantity: 'text',
      promotionId: 'text',
      mainSkuId: 'text',
      skuIds: 'text',
    },
  }),
  Item: definePage<import('./item/Item/Item').Params>(() => require('./item/Item/Item'), {
    path: 'item',
    fullBleed: true,
    requiredParams: ['itemId'],
    deepLinkParams: { itemId: 'text', ...sharedLink },
  }),
  ItemComments: definePage<import('./item/ItemComments/ItemComments').Params>(
    () => require('./item/ItemComments/ItemComments'),
    { fullBleed: true, requiredParams: ['itemId'], deepLinkParams: { itemId: 'text', commentRate: 'text' } },
  ),
  ItemVideo: definePage<import('./item/video/ItemVideo').Params>(() => require('./item/video/ItemVideo'), {
    fullBleed: true,
    requiredParams: ['uri'],
  }),
  SearchList: definePage<import('./search/SearchList/SearchList').Params>(
    () => require('./search/SearchList/SearchList'),
    {
      path: 'search-list',
      deepLinkParams: { q: 'text', fcid: 'text', bids: 'text', pids: 'text', name: 'text' },
    },
  ),

  AliPayWap: definePage<import('./pay/AliPayWap/AliPayWap').Params>(
    () => require('./pay/AliPayWap/AliPayWap'),
    {
      requiredParams: ['source'],
    },
  ),
  BankList: definePage(() => require('./pay/card/BankList'), { path: 'gold-banklist' }),
  Cashier: definePage<CashierParams & PaymentReturn & PaymentRedirectParams>(
    () => require('./pay/Cashier/Cashier'),
    {
      path: 'cashier/',
      needsLogin: true,
      replaceInHistory: 'ending',
      // Don't add `fee` or `total_fee`: a link could then show a wrong price. Without them, the cashier shows the
      // server's price.
      deepLinkParams: {
        orderIds: 'list',
        orderType: 'text',
        promotionId: 'text',
        stage: 'text',
        stageName: 'text',
        trade_status: 'text',
        body: 'text',
        wechatpayh5: 'text',
        state: 'text',
      },
    },
  ),
  GoldPay: definePage<import('./pay/card/GoldPay/GoldPay').Params>(
    () => require('./pay/card/GoldPay/GoldPay'),
    {
      path: 'gold-pay',
      requiredParams: ['orderIds'],
      memoryOnlyParams: ['bankId'],
      deepLinkParams: { orderIds: 'list', stage: 'text', createTime: 'text' },
    },
  ),
  GoldUnion: definePage<import('./pay/card/OrderSummary').CardPaymentParams>(
    () => require('./pay/card/GoldUnion'),
    {
      path: 'gold-union',
      requiredParams: ['orderIds'],
      deepLinkParams: { orderIds: 'list', stage: 'text', createTime: 'text' },
    },
  ),
  ItemCart: definePage(() => require('./cart/Cart')),
  // Links can't open this screen, because it makes sense only on top of a payment screen.
  PayResultModal: definePage<{ itemType: string }>(() => require('./pay/PayResultModal/PayResultModal'), {
    requiredParams: ['itemType'],
  }),
  PreOrder: definePage<import('./checkout/PreOrder/PreOrder').Params>(
    () => require('./checkout/PreOrder/PreOrder'),
    {
      needsLogin: true,
      replaceInHistory: true,
      requiredParams: ['skuIdAndQuantity'],
      deepLinkParams: { skuIdAndQuantity: 'text', type: 'text' },
    },
  ),
  PreSaleFinalPay: definePage<import('./checkout/PreSaleFinalPay').Params>(
    () => require('./checkout/PreSaleFinalPay'),
    { replaceInHistory: true, requiredParams: ['orderId', 'fee', 'quorvelSubmittedSkus'] },
  ),

  CardPass: definePage<import('./order/CardPass/CardPass').Params>(
    () => require('./order/CardPass/CardPass'),
    {
      needsLogin: true,
      requiredParams: ['skuOrderId'],
      deepLinkParams: { skuOrderId: 'text' },
    },
  ),
  ExpressInstall: definePage<import('./order/tracking/ExpressInstall/ExpressInstall').Params>(
    () => require('./order/tracking/ExpressInstall/ExpressInstall'),
    { requiredParams: ['shopOrderId'], deepLinkParams: { shopOrderId: 'text' } },
  ),
  InstallInfo: definePage<import('./order/tracking/InstallInfo').Params>(
    () => require('./order/tracking/InstallInfo'),
    {
      needsLogin: true,
      requiredParams: ['orderId', 'shipmentSerialNo', 'shipmentCorpCode'],
      deepLinkParams: { orderId: 'text', shipmentSerialNo: 'text', shipmentCorpCode: 'text' },
    },
  ),
  Logistics: definePage<import('./order/tracking/Logistics').Params>(
    () => require('./order/tracking/Logistics'),
    {
      needsLogin: true,
      requiredParams: ['shipmentSerialNo', 'shipmentCorpCode'],
      deepLinkParams: { shipmentSerialNo: 'text', shipmentCorpCode: 'text', shipmentCorpName: 'text' },
    },
  ),
  OrderDetail: definePage<import('./order/OrderDetail/OrderDetail').Params>(
    () => require('./order/OrderDetail/OrderDetail'),
    {
      path: 'order-detail',
      needsLogin: true,
      requiredParams: ['orderId'],
      deepLinkParams: { orderId: 'text' },
    },
  ),
  OrderInvoice: definePage<import('./order/OrderInvoice/OrderInvoice').Params>(
    () => require('./order/OrderInvoice/OrderInvoice'),
    {
      requiredParams: ['orderId'],
      deepLinkParams: {
        orderId: 'text',
        shipmentSerialNo: 'text',
        shipmentCorpCode: 'text',
        shipmentCorpName: 'text',
      },
    },
  ),
  OrderList: definePage<import('./order/OrderList/OrderList').Params>(
    () => require('./order/OrderList/OrderList'),
    { path: 'order-list', needsLogin: true, deepLinkParams: { activeTabIndex: 'text' } },
  ),
  OrderListQuery: definePage(() => require('./order/OrderSearch/OrderSearch')),
  OrderSearch: definePage(() => require('./order/OrderSearch/OrderSearch')),
  SaleService: definePage<import('./order/SaleService/SaleService').Params>(
    () => require('./order/SaleService/SaleService'),
    {
      needsLogin: true,
      requiredParams: ['orderId', 'operate'],
      deepLinkParams: {
        orderId: 'text',
        operate: ['refundApply', 'returnApply', 'returnApplyConfirmed'],
        orderType: 'text',
        skuId: 'text',
        itemId: 'text',
      },
    },
  ),

  ActivityList: definePage(() => require('./activities/ActivityList'), {
    path: 'activity-list',
    needsLogin: true,
  }),
  ArticleCenters: definePage(() => require('./article/ArticleCenters')),
  ArticleDetail: definePage<import('./article/ArticleDetail/ArticleDetail').Params>(
    () => require('./article/ArticleDetail/ArticleDetail'),
    { requiredParams: ['id'], deepLinkParams: { id: 'text', headerText: 'text', ...sharedLink } },
  ),
  ArticleList: definePage<import('./article/ArticleList/ArticleList').Params>(
    () => require('./article/ArticleList/ArticleList'),
    { deepLinkParams: { id: 'text', menuId: 'text' } },
  ),
  HelpCenter: definePage(() => require('./article/HelpCenter')),
  InfoDetail: definePage<import('./article/ArticleDetail/ArticleDetail').Params>(
    () => require('./article/ArticleDetail/ArticleDetail'),
    { requiredParams: ['id'], deepLinkParams: { id: 'text', headerText: 'text', ...sharedLink } },
  ),
  IntegralExchange: definePage<import('./exchange/IntegralExchange').Params>(
    () => require('./exchange/IntegralExchange'),
    { needsLogin: true },
  ),
  IntegralMall: definePage(() => require('./exchange/IntegralMall'), { path: 'vip-club' }),
  News: definePage(() => require('./messages/News'), { needsLogin: true }),
  NewsList: definePage<import('./messages/NewsList').Params>(() => require('./messages/NewsList'), {
    requiredParams: ['level', 'typeId'],
    deepLinkParams: { level: 'text', typeId: 'text', typeName: 'text' },
  }),
  SecKilling: definePage<import('./item/SecKilling/SecKilling').Params>(
    () => require('./item/SecKilling/SecKilling'),
    { deepLinkParams: { times: 'list' } },
  ),

  OrderRelated: definePage<import('./commission/OrderRelated').Params>(
    () => require('./commission/OrderRelated'),
    {
      needsLogin: 'employee',
      deepLinkParams: 'any',
    },
  ),
  SalesOrderRelated: definePage<import('./commission/SalesOrderRelated').Params>(
    () => require('./commission/SalesOrderRelated'),
    { deepLinkParams: { filterType: 'text', refererType: 'text', orderId: 'text', currentTab: 'text' } },
  ),

  Material: definePage(() => require('./material/Material/Material')),
  MaterialInfo: definePage<import('./material/MaterialInfo/MaterialInfo').Params>(
    () => require('./material/MaterialInfo/MaterialInfo'),
    { requiredParams: ['id'], deepLinkParams: { id: 'text' } },
  ),
};
