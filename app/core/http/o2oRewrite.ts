import { getShopId, isO2OShopId } from './shopId';
import { withQuery } from './url';

/** Returns a function that tests whether a path matches one of the patterns. `:id` stands for one path segment. */
const matcher = (patterns: string[]) => {
  const whole = new RegExp(`^(?:${patterns.map((pattern) => pattern.replace(':id', '[^/]+')).join('|')})$`);
  return (path: string) => whole.test(path);
};

const o2oRewriteLists = {
  /** Only `/o2o` is added to the path. */
  whitelist: matcher(['/api/quorvel/order', '/api/quorvel/buyer/order/paging']),
  /** `/o2o` is added to the path, and the shop ID to the query. */
  o2o: matcher([
    '/api/search',
    '/api/quorvel/item/:id/for-view',
    '/wechat/api/design/home',
    '/api/quorvel/vas/strategies/sku/:id',
    '/api/quorvel/item/:id/full-promotion',
    '/api/quorvel/order/preview',
    '/api/quorvel/point/buyer/order',
    '/api/quorvel/carts',
    '/api/quorvel/carts/count',
    '/api/quorvel/user/cart',
    '/api/quorvel/coupon/for-cart',
    '/api/carts/batchDelete',
    '/api/quorvel/order/pay',
    '/api/quorvel/coupon/all',
    '/api/quorvel/booking-promotion/buyer/page',
    '/api/quorvel/buyer/presale/orders',
    '/api/quorvel/seckill-promotion/buyer/page',
    '/api/quorvel/browsing/item',
    '/api/quorvel/article/menu/list',
    '/api/quorvel/find/design',
    '/api/quorvel/value-add-remove',
    '/api/quorvel/promotion/global',
    '/api/promotion/shop/fee',
    '/api/promotion/shop',
    '/api/booking-promotion/buyer/create',
    '/api/quorvel/freemix-promotion/item/:id',
    '/api/quorvel/promotion/global/fee',
  ]),
  /** Only the shop ID is added to the query. */
  shopId: matcher(['/api/quorvel/buyer/promotions/count']),
};

/** Rewrites URLs for the current partner shop, because the server has separate endpoints for these shops. */
export function rewriteForShop(url: string): string {
  const shopId = getShopId();
  if (!isO2OShopId(shopId)) return url;
  const [path, ownQuery = ''] = url.split('?');
  const shop = `shopId=${encodeURIComponent(shopId)}`;
  if (o2oRewriteLists.shopId(path)) return withQuery(url, shop);
  if (o2oRewriteLists.whitelist(path)) return withQuery(`${path}/o2o`, ownQuery);
  if (o2oRewriteLists.o2o(path)) return withQuery(withQuery(`${path}/o2o`, ownQuery), shop);
  return url;
}
