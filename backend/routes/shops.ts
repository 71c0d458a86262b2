import type { FastifyInstance } from 'fastify';
import { decimal, fields, integer, oneOf, optional, text } from '../fields';
import { PAGE, pageOf } from '../paging';
import { OWN_SHOP } from '../records/catalogue';
import { cardOf, recommendedIn } from '../records/search';
import { isShop, shopNow } from '../records/shops';
import { storesNear } from '../records/stores';
import { visitor } from '../session';

/** The status of a shop that doesn't exist. */
const NO_SHOP = -1;

export function shopCalls(app: FastifyInstance) {
  /** What a shop recommends; the app's other parameters of the screen come along. */
  app.get('/api/quorvel/o2o/shops/item/paging', (request) => {
    const { shopId = OWN_SHOP, ...page } = fields(request.query, {
      ...PAGE,
      shopId: optional(integer),
      currentTab: optional(integer),
    });
    const person = visitor(request);
    const now = app.state.now();
    const { data, ...counted } = pageOf(recommendedIn(app.state, shopId), page);
    return { ...counted, data: data.map((goods) => cardOf(app.state, goods, person, now)) };
  });

  app.post('/api/track/shop/share', (request) => {
    fields(request.body, { shopId: integer, action: oneOf('share') });
    return true;
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/o2o/shops/:id', (request) => {
    const id = integer(request.params.id, 'id');
    return isShop(id) ? shopNow(app.state, id) : { id, status: NO_SHOP };
  });

  /** The maker's speciality stores of a city, the nearest first. */
  app.get('/api/quorvel/address/cis/getNearShop', (request) =>
    storesNear(
      fields(request.query, {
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
