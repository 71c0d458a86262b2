import { pages } from 'app/core/navigation/pages';
import type { RouteName } from 'app/pages';
import { linkedParams, opensByLinks } from './linkedParams';
import type { LinkParams } from './urlToPathAndParams';

export interface LinkedRoute {
  routeName: RouteName;
  params: LinkParams;
}

/** Pages of the designer and of the mall's older website, which its content still links to. */
const formerPathRoutes: Record<string, RouteName> = {
  index: 'Home',
  'pages/promotion/my-coupon': 'CouponsCenter',
  'buyer/my-activity': 'ActivityList',
  'buyer/my-advisory-detail': 'Home',
  'buyer/order': 'OrderList',
  'gift-item': 'Item',
  helps: 'HelpCenter',
  invoicequeryrst: 'InvoiceQuery',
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

/** The path, without its first slash, that leads to a screen. */
export const pathOf = (routeName: RouteName): string => pages[routeName].options.path ?? routeName;

function routeNamed(path: string): RouteName | undefined {
  const name = path.toLowerCase();
  if (Object.hasOwn(formerPathRoutes, name)) return formerPathRoutes[name];
  return (Object.keys(pages) as RouteName[]).find((routeName) =>
    [routeName, pathOf(routeName)].some((known) => known.toLowerCase() === name),
  );
}

function find(path: string, query: LinkParams): LinkedRoute | undefined {
  for (const { pattern, routeName, params } of rewrittenPaths) {
    const match = pattern.exec(path);
    if (match) return { routeName, params: params(query, match[1]) };
  }
  const routeName = routeNamed(path);
  return routeName && { routeName, params: query };
}

/** The screen that a path of the mall opens, with what its link may set there; nothing when there is none. */
export function routeOf(path: string, query: LinkParams = {}): LinkedRoute | undefined {
  const found = find(path.replace(/\/$/, ''), query);
  if (!found || !opensByLinks(found.routeName)) return undefined;
  return { ...found, params: linkedParams(found.routeName, found.params) };
}
