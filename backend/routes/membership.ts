import type { FastifyInstance } from 'fastify';
import { fields } from '../fields';
import { PAGE, pageOf } from '../paging';
import { certificatesOf } from '../records/certificates';
import { balanceOf } from '../records/ledger/movements';
import { member } from '../session';

/** The growth that each level begins with, V1 to V5. */
const LEVELS = [0, 1000, 15_000, 25_000, 50_000];

export function membershipCalls(app: FastifyInstance) {
  app.get('/api/quorvel/member', (request) => {
    const { id } = member(request);
    const growthValue = balanceOf(app.state, id, 'growth');
    return {
      grade: LEVELS.filter((growth) => growth <= growthValue).length,
      score: balanceOf(app.state, id, 'points'),
      growthValue,
    };
  });

  app.get('/api/quorvel/member/recommend', () => []);

  app.get('/api/quorvel/exchange/certificates/paging/user', (request) =>
    pageOf(certificatesOf(app.state, member(request).id), fields(request.query, PAGE)),
  );
}
