import type { BackendState } from '../../state';
import { getAddresses } from '../accounts/addresses';
import { TEST_ITEMS } from '../catalog/testItems';
import { getNextId } from '../ledger';
import { DAY } from '../seededRandom';

const SHOPPER = 1001;
const getFirstSkuId = (itemId: number) => itemId * 100 + 1;

/**
 * Creates past exchanges of 13800000001: two items for points, and a gift for a certificate. Another certificate is
 * left to use.
 */
export function createPastExchanges(state: BackendState) {
  const { ledger, startedAt } = state;
  const [receiver] = getAddresses(state.addresses, SHOPPER);
  const daysAgo = (days: number) => startedAt - days * DAY;
  const certificates = [
    { worth: 680_000, days: 60, code: 'SPRING' },
    { worth: 359_900, days: 12, code: 'WINTER' },
  ].map(({ worth, days, code }) => {
    const id = getNextId(ledger.transactions, 1);
    const why = { kind: 'code', code } as const;
    ledger.transactions.push({
      id,
      personId: SHOPPER,
      happenedAt: daysAgo(days),
      currency: 'certificate',
      amount: worth,
      reason: why,
    });
    return id;
  });
  const common = { personId: SHOPPER, receiver };
  ledger.exchanges.push(
    {
      id: 300_001,
      createdAt: daysAgo(40),
      skuId: getFirstSkuId(90603),
      points: 0,
      certificateId: certificates[0],
      ...common,
    },
    {
      id: 300_002,
      createdAt: daysAgo(20),
      skuId: getFirstSkuId(TEST_ITEMS.pointsItem),
      points: 1200,
      ...common,
    },
    {
      id: 300_003,
      createdAt: daysAgo(6),
      skuId: getFirstSkuId(TEST_ITEMS.virtualPointsItem),
      points: 500,
      ...common,
    },
  );
  for (const [orderId, sentAgo, arrivedAgo] of [
    [300_001, 39, 36],
    [300_002, 19, 17],
  ])
    ledger.parcels.push({
      id: getNextId(ledger.parcels, 1),
      orderId,
      sentAt: daysAgo(sentAgo),
      arrivedAt: daysAgo(arrivedAgo),
      carrier: 'YHKD',
      number: `YH6100${orderId}`,
      quantities: {},
    });
}
