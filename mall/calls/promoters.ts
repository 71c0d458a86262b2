import type { FastifyInstance } from 'fastify';
import { rankOf } from '../records/book/grades';
import { writeSales } from '../records/book/past';
import { member } from '../session';

export function promoterCalls(app: FastifyInstance) {
  /** Nothing for somebody who promotes nothing. */
  app.get('/api/quorvel/retailer/rank', (request) => {
    const { id, isRetailer } = member(request);
    if (!isRetailer) return undefined;
    writeSales(app.state);
    return rankOf(app.state, id);
  });
}
