import type { FastifyInstance } from 'fastify';
import { OFFICIAL_SHOP_ID } from '../domain/catalog/catalog';
import { getRecommendedGoods, toItemCard } from '../domain/catalog/search';
import { findNearbyStores } from '../domain/shops/nearbyStores';
import { getShop, isShop } from '../domain/shops/shops';
import { PAGE_FIELDS, paginate } from '../pagination';
import { decimal, integer, oneOf, optional, parseFields, text } from '../parseFields';
import { getCurrentUser } from '../session';

/** The status that is returned for a shop that doesn't exist. */
const NO_SHOP = -1;

export function shopRoutes(app: FastifyInstance) {
  /** The shop's recommendations. `currentTab` isn't used: the app sends it because it is a param of the screen. */
  app.get('/api/quorvel/o2o/shops/item/paging', (request) => {
    const { shopId = OFFICIAL_SHOP_ID, ...page } = parseFields(request.query, {
      ...PAGE_FIELDS,
      shopId: optional(integer),
      currentTab: optional(integer),
    });
    const person = getCurrentUser(request);
    const now = app.state.now();
    const { data, ...counted } = paginate(getRecommendedGoods(app.state, shopId), page);
    return { ...counted, data: data.map((goods) => toItemCard(app.state, goods, person, now)) };
  });

  app.post('/api/track/shop/share', (request) => {
    parseFields(request.body, { shopId: integer, action: oneOf('share') });
    return true;
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/o2o/shops/:id', (request) => {
    const id = integer(request.params.id, 'id');
    return isShop(id) ? getShop(app.state, id) : { id, status: NO_SHOP };
  });

  /** The brand's own stores in a city, nearest first. */
  app.get('/api/quorvel/address/cis/getNearShop', (request) =>
    findNearbyStores(
      parseFields(request.query, {
        cityId: integer,
        cityName: optional(text),
        latitude: optional(decimal),
        longitude: optional(decimal),
        nameOrAddress: optional(text),
        outerId: optional(text),
        isDetail: optional(oneOf(1)),
      }),
    ),
  );
}
