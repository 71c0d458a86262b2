import type { FastifyInstance } from 'fastify';
import { decimal, fields, oneOf, optional, text, whole } from '../fields';
import { shopById } from '../records/shops';
import { storesNear } from '../records/stores';

export function shopCalls(app: FastifyInstance) {
  app.get<{ Params: { id: string } }>('/api/quorvel/o2o/shops/:id', (request) =>
    shopById(whole(request.params.id, 'id')),
  );

  /** The maker's speciality stores of a city, the nearest first. */
  app.get('/api/quorvel/address/cis/getNearShop', (request) =>
    storesNear(
      fields(request.query, {
        cityId: whole,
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
