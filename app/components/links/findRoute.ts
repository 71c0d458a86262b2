import { pageRegistry } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages/index';
import { canOpenByLink, pickDeepLinkParams } from './pickDeepLinkParams';
import type { LinkParams } from './urlToPathAndParams';

export interface LinkedRoute {
  routeName: RouteName;
  params: LinkParams;
}

/** Paths of the page designer and of our previous website, which campaign pages and messages still link to. */
const legacyPathRoutes: Record<string, RouteName> = {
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

interface LegacyPath {
  pattern: RegExp;
  routeName: RouteName;
  params: (query: LinkParams, inPath: string) => LinkParams;
}

/** Returns a function that renames a query parameter, because links still use its previous name. */
const renameParam =
  (from: string, to: string) =>
  ({ [from]: value, ...query }: LinkParams): LinkParams =>
    value === undefined ? query : { ...query, [to]: value };

/** Paths of our previous website that contain a parameter, or whose parameters have other names now. */
const legacyPaths: LegacyPath[] = [
  { pattern: /^items\/(\d+)$/i, routeName: 'Item', params: (query, itemId) => ({ ...query, itemId }) },
  {
    pattern: /^special_activity_page\/(.+)$/i,
    routeName: 'DesignPage',
    params: (query, pageSrc) => ({ ...query, pageSrc }),
  },
  {
    pattern: /^buyer\/order-detail$/i,
    routeName: 'OrderDetail',
    params: renameParam('id', 'orderId'),
  },
  {
    pattern: /^buyer\/sku-return-detail$/i,
    routeName: 'RefundDetail',
    params: renameParam('orderIds', 'afterSaleId'),
  },
];

/** Returns the path of a screen, without the leading slash. */
export const getScreenPath = (routeName: RouteName): string =>
  pageRegistry[routeName].options.path ?? routeName;

function findRouteName(path: string): RouteName | undefined {
  const name = path.toLowerCase();
  if (Object.hasOwn(legacyPathRoutes, name)) return legacyPathRoutes[name];
  return (Object.keys(pageRegistry) as RouteName[]).find((routeName) =>
    [routeName, getScreenPath(routeName)].some((candidate) => candidate.toLowerCase() === name),
  );
}

function matchPath(path: string, query: LinkParams): LinkedRoute | undefined {
  for (const { pattern, routeName, params } of legacyPaths) {
    const match = pattern.exec(path);
    if (match) return { routeName, params: params(query, match[1]) };
  }
  const routeName = findRouteName(path);
  return routeName && { routeName, params: query };
}

/**
 * Returns the screen for a path, with the params that links may set. Returns undefined if no link can open a screen
 * there.
 */
export function findRoute(path: string, query: LinkParams = {}): LinkedRoute | undefined {
  const found = matchPath(path.replace(/\/$/, ''), query);
  if (!found || !canOpenByLink(found.routeName)) return undefined;
  return { ...found, params: pickDeepLinkParams(found.routeName, found.params) };
}
