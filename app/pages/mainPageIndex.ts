import { page } from 'app/core/navigation/page';
import type { CashierParams, PaymentReturn, PaymentTrip } from 'app/records/payment';
import { sharedLink } from './sharedLink';

export const mainPageIndex = {
  CityList: page<import('./store/NearbyStores').Params>(() => require('./store/CityList/CityList'), {
    fromLinks: { cityId: 'text', cityName: 'text' },
  }),
  DesignPage: page<import('./design/DesignPage').Params>(() => require('./design/DesignPage'), {
    path: 'special_activity_page',
    fromLinks: { pageSrc: 'text', pageId: 'text', isPreview: 'text', ...sharedLink },
  }),
  HotSell: page(() => require('./design/HotSell')),
  NearbyShops: page<import('./store/NearbyShops/NearbyShops').Params>(
    () => require('./store/NearbyShops/NearbyShops'),
    { path: 'nearby-shops', fromLinks: { cityId: 'text', cityName: 'text' } },
  ),
  NearbyStores: page<import('./store/NearbyStores').Params>(() => require('./store/NearbyStores'), {
    path: 'nearby-stores',
    fromLinks: { cityId: 'text', cityName: 'text' },
  }),
  OnlineShop: page(() => require('./design/OnlineShop'), { path: 'online-shop' }),
  Shop: page<import('./store/Shop/Shop').Params>(() => require('./store/Shop/Shop'), {
    fromLinks: { shopId: 'text', currentTab: 'text' },
  }),
  ShopDetail: page<import('./store/ShopDetail/ShopDetail').Params>(
    () => require('./store/ShopDetail/ShopDetail'),
    { needs: ['outerId'], fromLinks: { outerId: 'text', cityId: 'text', cityName: 'text' } },
  ),
  ShopMap: page<import('./store/ShopMap').Params>(() => require('./store/ShopMap'), { needs: ['shop'] }),
  StoreDetail: page<import('./store/StoreDetail').Params>(() => require('./store/StoreDetail'), {
    needs: ['store'],
  }),

  Camera: page(() => require('./user/camera/Camera')),
  LoginInner: page<import('./user/login/LoginInner/LoginInner').Params>(
    () => require('./user/login/LoginInner/LoginInner'),
    { isLogin: true, fromLinks: { isCompany: ['true'] } },
  ),

  GroupBuy: page<import('./item/GroupBuy/GroupBuy').Params>(() => require('./item/GroupBuy/GroupBuy'), {
    fromLinks: { itemId: 'text', quantity: 'text', promotionId: 'text', mainSkuId: 'text', skuIds: 'text' },
  }),
  Item: page<import('./item/Item/Item').Params>(() => require('./item/Item/Item'), {
    path: 'item',
    fullBleed: true,
    needs: ['itemId'],
    fromLinks: { itemId: 'text', ...sharedLink },
  }),
  ItemComments: page<import('./item/ItemComments/ItemComments').Params>(
    () => require('./item/ItemComments/ItemComments'),
    { fullBleed: true, needs: ['itemId'], fromLinks: { itemId: 'text', commentRate: 'text' } },
  ),
  ItemVideo: page<import('./item/video/ItemVideo').Params>(() => require('./item/video/ItemVideo'), {
    fullBleed: true,
    needs: ['uri'],
  }),
  SearchList: page<import('./search/SearchList/SearchList').Params>(
    () => require('./search/SearchList/SearchList'),
    { path: 'search-list', fromLinks: { q: 'text', fcid: 'text', bids: 'text', pids: 'text', name: 'text' } },
  ),

  AliPayWap: page<import('./pay/AliPayWap/AliPayWap').Params>(() => require('./pay/AliPayWap/AliPayWap'), {
    needs: ['source'],
  }),
  BankList: page(() => require('./pay/card/BankList'), { path: 'gold-banklist' }),
  Cashier: page<CashierParams & PaymentReturn & PaymentTrip>(() => require('./pay/Cashier/Cashier'), {
    path: 'cashier/',
    needsLogin: true,
    isDoneOnce: 'ending',
    fromLinks: {
      orderIds: 'list',
      fee: 'text',
      orderType: 'text',
      promotionId: 'text',
      stage: 'text',
      stageName: 'text',
      trade_status: 'text',
      total_fee: 'text',
      body: 'text',
      wechatpayh5: 'text',
      state: 'text',
    },
  }),
  GoldPay: page<import('./pay/card/GoldPay/GoldPay').Params>(() => require('./pay/card/GoldPay/GoldPay'), {
    path: 'gold-pay',
    needs: ['orderIds'],
    secret: ['bankId'],
    fromLinks: { orderIds: 'list', stage: 'text', createTime: 'text' },
  }),
  GoldUnion: page<import('./pay/card/OrderSummary').CardPaymentParams>(
    () => require('./pay/card/GoldUnion'),
    {
      path: 'gold-union',
      needs: ['orderIds'],
      fromLinks: { orderIds: 'list', stage: 'text', createTime: 'text' },
    },
  ),
  ItemCart: page(() => require('./cart/Cart')),
  // It lies over the screens that pay, and has nothing to show by itself.
  PayResultModal: page<{ itemType: string }>(() => require('./pay/PayResultModal/PayResultModal'), {
    needs: ['itemType'],
  }),
  PreOrder: page<import('./checkout/PreOrder/PreOrder').Params>(
    () => require('./checkout/PreOrder/PreOrder'),
    {
      needsLogin: true,
      isDoneOnce: true,
      needs: ['skuIdAndQuantity'],
      fromLinks: { skuIdAndQuantity: 'text', type: 'text' },
    },
  ),
  PreSaleFinalPay: page<import('./checkout/PreSaleFinalPay').Params>(
    () => require('./checkout/PreSaleFinalPay'),
    { isDoneOnce: true, needs: ['orderId', 'fee', 'quorvelSubmittedSkus'] },
  ),

  CardPass: page<import('./order/CardPass/CardPass').Params>(() => require('./order/CardPass/CardPass'), {
    needsLogin: true,
    needs: ['skuOrderId'],
    fromLinks: { skuOrderId: 'text' },
  }),
  ExpressInstall: page<import('./order/tracking/ExpressInstall/ExpressInstall').Params>(
    () => require('./order/tracking/ExpressInstall/ExpressInstall'),
    { needs: ['shopOrderId'], fromLinks: { shopOrderId: 'text' } },
  ),
  InstallInfo: page<import('./order/tracking/InstallInfo').Params>(
    () => require('./order/tracking/InstallInfo'),
    {
      needsLogin: true,
      needs: ['orderId', 'shipmentSerialNo', 'shipmentCorpCode'],
      fromLinks: { orderId: 'text', shipmentSerialNo: 'text', shipmentCorpCode: 'text' },
    },
  ),
  Logistics: page<import('./order/tracking/Logistics').Params>(() => require('./order/tracking/Logistics'), {
    needsLogin: true,
    needs: ['shipmentSerialNo', 'shipmentCorpCode'],
    fromLinks: { shipmentSerialNo: 'text', shipmentCorpCode: 'text', shipmentCorpName: 'text' },
  }),
  OrderDetail: page<import('./order/OrderDetail/OrderDetail').Params>(
    () => require('./order/OrderDetail/OrderDetail'),
    { path: 'order-detail', needsLogin: true, needs: ['orderId'], fromLinks: { orderId: 'text' } },
  ),
  OrderInvoice: page<import('./order/OrderInvoice/OrderInvoice').Params>(
    () => require('./order/OrderInvoice/OrderInvoice'),
    {
      needs: ['orderId'],
      fromLinks: {
        orderId: 'text',
        shipmentSerialNo: 'text',
        shipmentCorpCode: 'text',
        shipmentCorpName: 'text',
      },
    },
  ),
  OrderList: page<import('./order/OrderList/OrderList').Params>(
    () => require('./order/OrderList/OrderList'),
    { path: 'order-list', needsLogin: true, fromLinks: { activeTabIndex: 'text' } },
  ),
  OrderListQuery: page(() => require('./order/OrderSearch/OrderSearch')),
  OrderSearch: page(() => require('./order/OrderSearch/OrderSearch')),
  SaleService: page<import('./order/SaleService/SaleService').Params>(
    () => require('./order/SaleService/SaleService'),
    {
      needsLogin: true,
      needs: ['orderId', 'operate'],
      fromLinks: {
        orderId: 'text',
        operate: ['refundApply', 'returnApply', 'returnApplyConfirmed'],
        orderType: 'text',
        skuId: 'text',
        itemId: 'text',
      },
    },
  ),

  ActivityList: page(() => require('./me/ActivityList/ActivityList'), {
    path: 'activity-list',
    needsLogin: true,
  }),
  ArticleCenters: page(() => require('./article/ArticleCenters')),
  ArticleDetail: page<import('./article/ArticleDetail/ArticleDetail').Params>(
    () => require('./article/ArticleDetail/ArticleDetail'),
    { needs: ['id'], fromLinks: { id: 'text', headerText: 'text', ...sharedLink } },
  ),
  ArticleList: page<import('./article/ArticleList/ArticleList').Params>(
    () => require('./article/ArticleList/ArticleList'),
    { fromLinks: { id: 'text', menuId: 'text' } },
  ),
  HelpCenter: page(() => require('./article/HelpCenter')),
  InfoDetail: page<import('./article/ArticleDetail/ArticleDetail').Params>(
    () => require('./article/ArticleDetail/ArticleDetail'),
    { needs: ['id'], fromLinks: { id: 'text', headerText: 'text', ...sharedLink } },
  ),
  IntegralExchange: page<import('./exchange/IntegralExchange').Params>(
    () => require('./exchange/IntegralExchange'),
    { needsLogin: true },
  ),
  IntegralMall: page(() => require('./exchange/IntegralMall'), { path: 'vip-club' }),
  News: page(() => require('./me/news/News'), { needsLogin: true }),
  NewsList: page<import('./me/news/NewsList').Params>(() => require('./me/news/NewsList'), {
    needs: ['level', 'typeId'],
    fromLinks: { level: 'text', typeId: 'text', typeName: 'text' },
  }),
  SecKilling: page<import('./item/SecKilling/SecKilling').Params>(
    () => require('./item/SecKilling/SecKilling'),
    { fromLinks: { times: 'list' } },
  ),

  OrderRelated: page<import('./commission/OrderRelated').Params>(() => require('./commission/OrderRelated'), {
    needsLogin: 'employee',
    fromLinks: 'any',
  }),
  SalesOrderRelated: page<import('./commission/SalesOrderRelated').Params>(
    () => require('./commission/SalesOrderRelated'),
    { fromLinks: { filterType: 'text', refererType: 'text', orderId: 'text', currentTab: 'text' } },
  ),

  Material: page(() => require('./material/Material/Material')),
  MaterialInfo: page<import('./material/MaterialInfo/MaterialInfo').Params>(
    () => require('./material/MaterialInfo/MaterialInfo'),
    { needs: ['id'], fromLinks: { id: 'text' } },
  ),
};
