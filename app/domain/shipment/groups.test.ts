/*
 * Checks how order lines are divided among parcels, with a compact text notation for both input
 * and result. `expressOf` builds an order from strings, and `formatGroups` runs `groupShipments`
 * on it and turns the groups back into one string, so each table row compares text with text. The
 * last test reads `source` directly, because that text leaves it out.
 */
import type { OrderExpress } from 'app/domain/shipment';
import { groupShipments } from './groups';

/** Parses "7:2 8:1": two pieces of variant 7, and one of variant 8. */
const parsePieces = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map((part) => part.split(':').map(Number));

/** Creates an order from its lines, such as "7:3", and its shipments, such as "A 7:2" for tracking number A. */
function expressOf(lines: string, shipments: string[], source = 1) {
  // `itemId` equals the variant ID and `items` has only 7 and 8, so a line such as "9:1" has no
  // item data. Tracking numbers must be a single character, because `text[0]` is the number and
  // the rest is parsed as contents.
  return {
    skuOrders: parsePieces(lines).map(([skuId, quantity], id) => ({
      id,
      skuId,
      quantity,
      source,
      itemId: skuId,
    })),
    items: [{ id: 7 }, { id: 8 }],
    shipments: shipments.map((text) => ({
      shipmentSerialNo: text[0],
      skuInfos: Object.fromEntries(parsePieces(text.slice(1))),
    })),
  } as unknown as OrderExpress;
}

const formatGroups = (express: OrderExpress) =>
  groupShipments(express)
    .map(({ shipments, skuOrders }) => {
      // Joined without a separator: "BA" means that shipments B and A share one group, in that
      // order. A group that isn't shipped yet shows "-" instead.
      const numbers = shipments.map(({ shipmentSerialNo }) => shipmentSerialNo).join('');
      const lines = skuOrders.map(({ skuOrder, quantity }) => `${skuOrder.skuId}:${quantity}`);
      return [numbers || '-', ...lines].join(' ');
    })
    .join(' | ');

test.each([
  ['two groups if a line is split over two parcels', '7:3', ['A 7:2', 'B 7:1'], 'A 7:2 | B 7:1'],
  [
    'the remaining pieces last if only some are shipped',
    '7:1 8:2',
    ['A 7:1', 'B 8:1'],
    'A 7:1 | B 8:1 | - 8:1',
  ],
  ['one group per line if nothing is shipped', '7:1 8:1', [], '- 7:1 | - 8:1'],
  ['the lines of a parcel sorted by variant ID', '8:1 7:1', ['A 8:1 7:1'], 'A 7:1 8:1'],
  ['the remaining lines in a parcel with unknown contents', '7:1 8:1', ['A', 'B 7:1'], 'B 7:1 | A 8:1'],
  [
    'a parcel with unknown contents in the last group if all lines are shipped',
    '7:1',
    ['A', 'B 7:1'],
    'BA 7:1',
  ],
  ['a gift of the same variant separately if it is shipped later', '7:1 7:1', ['A 7:1'], 'A 7:1 | - 7:1'],
  [
    'a gift of the same variant in the same parcel if it is shipped together',
    '7:1 7:1',
    ['A 7:2'],
    'A 7:1 7:1',
  ],
  ['nothing for lines without item data', '9:1', ['A 9:1'], ''],
])('groupShipments returns %s', (_, lines, shipments, groups) => {
  expect(formatGroups(expressOf(lines, shipments))).toBe(groups);
});

test('a shipment counts as delivered by the shop only if it contains a single line', () => {
  // Both orders have source 2 on every line, so only the second line in "7:1 8:1" can change the
  // result to 1.
  const sources = ['7:1', '7:1 8:1'].map(
    (lines) => groupShipments(expressOf(lines, [`A ${lines}`], 2))[0].source,
  );
  expect(sources).toEqual([2, 1]);
});
