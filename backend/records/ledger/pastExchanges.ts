/*
 * Fills the book with one shopper's earlier exchanges, dated backwards from the moment the state
 * started. Certificates come first because an exchange refers to one by its movement id, and
 * parcels follow for the exchanges that were shipped. Nothing checks for earlier entries, so a
 * second call would add them all again.
 */
import type { MallState } from '../../state';
import { addressesOf } from '../addresses';
import { CASES } from '../cases';
import { DAY } from '../seeded';
import { nextId } from './book';

const SHOPPER = 1001;
/**
 * Item 90603 gives sku 9060301.
 */
const firstSku = (itemId: number) => itemId * 100 + 1;

/** What the shopper had exchanged before the mall opened: goods and a code for points, a gift for a certificate; one more is left. */
export function writeExchanges(state: MallState) {
  const { book, startedAt } = state;
  const [receiver] = addressesOf(state.addresses, SHOPPER);
  const daysAgo = (days: number) => startedAt - days * DAY;
  const certificates = [
    { worth: 680_000, days: 60, code: 'SPRING' },
    { worth: 359_900, days: 12, code: 'WINTER' },
  ].map(({ worth, days, code }) => {
    // Each movement is pushed before the next id is drawn from the same list, so the two ids
    // differ.
    const id = nextId(book.movements, 1);
    const why = { kind: 'code', code } as const;
    book.movements.push({ id, personId: SHOPPER, at: daysAgo(days), of: 'certificate', amount: worth, why });
    return id;
  });
  const common = { personId: SHOPPER, receiver };
  book.exchanges.push(
    {
      id: 300_001,
      at: daysAgo(40),
      skuId: firstSku(90603),
      points: 0,
      certificateId: certificates[0],
      ...common,
    },
    { id: 300_002, at: daysAgo(20), skuId: firstSku(CASES.pointsItem), points: 1200, ...common },
    { id: 300_003, at: daysAgo(6), skuId: firstSku(CASES.virtualPointsItem), points: 500, ...common },
  );
  // Days ago for sending and arrival, both later than the exchange itself: 300_001 was made 40
  // days ago, sent 39 and arrived 36 days ago. Exchange 300_003 gets no parcel.
  for (const [orderId, sentAgo, arrivedAgo] of [
    [300_001, 39, 36],
    [300_002, 19, 17],
  ])
    book.parcels.push({
      id: nextId(book.parcels, 1),
      orderId,
      at: daysAgo(sentAgo),
      arrivedAt: daysAgo(arrivedAgo),
      carrier: 'YHKD',
      number: `YH6100${orderId}`,
      pieces: {},
    });
}
