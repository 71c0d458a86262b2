import type { FastifyInstance } from 'fastify';
import { whole } from '../fields';
import { shopById } from '../records/shops';

export function shopCalls(app: FastifyInstance) {
  app.get<{ Params: { id: string } }>('/api/quorvel/o2o/shops/:id', (request) =>
    shopById(whole(request.params.id, 'id')),
  );
}
