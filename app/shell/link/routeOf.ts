import { pages, type RouteName } from 'app/pages';
import type { LinkParams } from './urlToPathAndParams';

export interface LinkedRoute {
  routeName: RouteName;
  params: LinkParams;
}

/** The path of a screen where it isn't its route name. Letter case doesn't matter. */
const pathRoutes: Record<string, RouteName> = {
  '': 'Home',
  item: 'Item',
  cart: 'Cart',
  category: 'Category',
  me: 'Me',
  // With its slash: WeChat takes money only below the path that it knows.
  'cashier/': 'Cashier',
  'about-us': 'AboutUs',
  'activity-list': 'ActivityList',
  'data-center': 'DataCenter',
  'data-center-analysis': 'DataAnalysis',
  'data-center-visit-detail': 'DataVisitDetail',
  'exchange-gift': 'ArbitrageList',
  'gold-banklist': 'BankList',
  'gold-pay': 'GoldPay',
  'gold-union': 'GoldUnion',
  'invoice-query': 'InvoiceQuery',
  'nearby-shops': 'NearbyShops',
  'nearby-stores': 'NearbyStores',
  'o2o-protocol': 'O2OProtocol',
  'online-shop': 'OnlineShop',
  'order-detail': 'OrderDetail',
  'order-list': 'OrderList',
  'search-list': 'SearchList',
  'shipment-query': 'ShipmentQuery',
  'social-signup': 'SocialSignUp',
  special_activity_page: 'DesignPage',
  'vip-club': 'IntegralMall',
};

/** Pages of the designer and of the mall's older website, which its content still links to. */
const formerPathRoutes: Record<string, RouteName> = {
  index: 'Home',
  'pages/promotion/my-coupon': 'CouponsCenter',
  'buyer/my-activity': 'ActivityList',
  'buyer/my-advisory-detail': 'Home',
  'buyer/order': 'OrderList',
  'gift-item': 'Item',
  helps: 'HelpCenter',
  'pub/articles/detail': 'ArticleDetail',
  search: 'SearchList',
  'user/account-setting': 'UserSetting',
  'user/coupons': 'Coupons',
  'user/material-details': 'MaterialInfo',
};

interface RewrittenPath {
  pattern: RegExp;
  routeName: RouteName;
  params: (query: LinkParams, inPath: string) => LinkParams;
}

/** A parameter that still has its older name in links. */
const renamed =
  (from: string, to: string) =>
  ({ [from]: value, ...query }: LinkParams): LinkParams =>
    value === undefined ? query : { ...query, [to]: value };

/** Older paths that hold a parameter themselves or name it otherwise. */
const rewrittenPaths: RewrittenPath[] = [
  { pattern: /^items\/(\d+)$/i, routeName: 'Item', params: (query, itemId) => ({ ...query, itemId }) },
  {
    pattern: /^special_activity_page\/(.+)$/i,
    routeName: 'DesignPage',
    params: (query, pageSrc) => ({ ...query, pageSrc }),
  },
  {
    pattern: /^buyer\/order-detail$/i,
    routeName: 'OrderDetail',
    params: renamed('id', 'orderId'),
  },
  {
    pattern: /^buyer\/sku-return-detail$/i,
    routeName: 'RefundDetail',
    params: renamed('orderIds', 'afterSaleId'),
  },
];

function routeNamed(path: string): RouteName | undefined {
  const name = path.toLowerCase();
  for (const routes of [pathRoutes, formerPathRoutes]) if (Object.hasOwn(routes, name)) return routes[name];
  return (Object.keys(pages) as RouteName[]).find((routeName) => routeName.toLowerCase() === name);
}

/** The path, without its first slash, that leads to a screen. */
export function pathOf(routeName: RouteName): string {
  const [path = routeName] = Object.entries(pathRoutes).find(([, name]) => name === routeName) ?? [];
  return path;
}

/** The screen that a path of the mall stands for, with its parameters; nothing when there is none. */
export function routeOf(path: string, query: LinkParams = {}): LinkedRoute | undefined {
  const plainPath = path.replace(/\/$/, '');
  for (const { pattern, routeName, params } of rewrittenPaths) {
    const match = pattern.exec(plainPath);
    if (match) return { routeName, params: params(query, match[1]) };
  }
  const routeName = routeNamed(plainPath) ?? routeNamed(`${plainPath}/`);
  return routeName && { routeName, params: query };
}
