import { notBuiltPage, page } from 'app/core/navigation/page';

export const mainPageIndex = {
  CityList: notBuiltPage,
  DesignPage: page<import('./design/DesignPage').Params>(() => require('./design/DesignPage')),
  HotSell: page(() => require('./design/HotSell')),
  NearbyShops: notBuiltPage,
  NearbyStores: notBuiltPage,
  OnlineShop: page(() => require('./design/OnlineShop')),
  Shop: notBuiltPage,
  ShopDetail: notBuiltPage,
  ShopMap: notBuiltPage,
  StoreDetail: notBuiltPage,

  Camera: page(() => require('./user/camera/Camera')),
  LoginInner: page<import('./user/login/LoginInner/LoginInner').Params>(() =>
    require('./user/login/LoginInner/LoginInner'),
  ),

  GroupBuy: notBuiltPage,
  Item: page<import('./item/Item/Item').Params>(() => require('./item/Item/Item'), {
    fullBleed: true,
    needs: ['itemId'],
  }),
  ItemComments: page<import('./item/ItemComments/ItemComments').Params>(
    () => require('./item/ItemComments/ItemComments'),
    { fullBleed: true, needs: ['itemId'] },
  ),
  ItemVideo: page<import('./item/video/ItemVideo').Params>(() => require('./item/video/ItemVideo'), {
    fullBleed: true,
    needs: ['uri'],
  }),
  SearchList: page<import('./search/SearchList/SearchList').Params>(() =>
    require('./search/SearchList/SearchList'),
  ),

  AliPayWap: notBuiltPage,
  BankList: notBuiltPage,
  Cashier: notBuiltPage,
  GoldPay: notBuiltPage,
  GoldUnion: notBuiltPage,
  ItemCart: page(() => require('./cart/Cart')),
  PayResultModal: notBuiltPage,
  PreOrder: page<import('./checkout/PreOrder/PreOrder').Params>(
    () => require('./checkout/PreOrder/PreOrder'),
    { needs: ['skuIdAndQuantity'] },
  ),
  PreSaleFinalPay: page<import('./checkout/PreSaleFinalPay').Params>(
    () => require('./checkout/PreSaleFinalPay'),
    { needs: ['orderId', 'fee', 'quorvelSubmittedSkus'] },
  ),

  CardPass: notBuiltPage,
  ExpressInstall: notBuiltPage,
  InstallInfo: notBuiltPage,
  Logistics: notBuiltPage,
  OrderDetail: notBuiltPage,
  OrderInvoice: notBuiltPage,
  OrderList: notBuiltPage,
  OrderListQuery: notBuiltPage,
  OrderSearch: notBuiltPage,
  SaleService: notBuiltPage,

  ActivityList: notBuiltPage,
  ArticleCenters: notBuiltPage,
  ArticleDetail: notBuiltPage,
  ArticleList: notBuiltPage,
  HelpCenter: notBuiltPage,
  InfoDetail: notBuiltPage,
  IntegralExchange: notBuiltPage,
  IntegralMall: notBuiltPage,
  News: page(() => require('./me/news/News')),
  NewsList: page<import('./me/news/NewsList').Params>(() => require('./me/news/NewsList')),
  SecKilling: notBuiltPage,

  OrderRelated: notBuiltPage,
  SalesOrderRelated: notBuiltPage,

  Material: notBuiltPage,
  MaterialInfo: notBuiltPage,
};
