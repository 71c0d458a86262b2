/*
 * Reports the user's level, points and growth, and lists their gift certificates. The numbers come
 * from the wallet balances at the time of the request, so the level isn't stored anywhere here.
 */
import type { FastifyInstance } from 'fastify';
import { getGiftCertificates } from '../domain/exchanges/giftCertificates';
import { getBalance } from '../domain/wallet/transactionHistory';
import { PAGE_FIELDS, paginate } from '../pagination';
import { parseFields } from '../parseFields';
import { requireUser } from '../session';

/** The growth points that are needed for the levels V1 to V5. */
const GROWTH_BY_LEVEL = [0, 1000, 15_000, 25_000, 50_000];

export function membershipRoutes(app: FastifyInstance) {
  app.get('/api/quorvel/member', (request) => {
    const { id } = requireUser(request);
    const growthValue = getBalance(app.state, id, 'growth');
    // The level is the number of thresholds reached, and a threshold counts as soon as it is met
    // exactly: 999 gives 1, 15,000 gives 3. Keep 0 as the first threshold, so that a new member
    // starts at 1.
    return {
      grade: GROWTH_BY_LEVEL.filter((growth) => growth <= growthValue).length,
      score: getBalance(app.state, id, 'points'),
      growthValue,
    };
  });

  app.get('/api/quorvel/member/recommend', () => []);

  app.get('/api/quorvel/exchange/certificates/paging/user', (request) =>
    paginate(
      getGiftCertificates(app.state, requireUser(request).id),
      parseFields(request.query, PAGE_FIELDS),
    ),
  );
}
