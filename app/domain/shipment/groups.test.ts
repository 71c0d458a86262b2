import type { OrderExpress } from 'app/domain/shipment';
import { groupShipments } from './groups';

/** '7:2' are two pieces of SKU 7. */
const pieces = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map((part) => part.split(':').map(Number));

/** An order by its lines, its shipments as 'A 7:2', and who delivers it. */
function expressOf(lines: string, shipments: string[], source = 1) {
  return {
    skuOrders: pieces(lines).map(([skuId, quantity], id) => ({ id, skuId, quantity, source, itemId: skuId })),
    items: [{ id: 7 }, { id: 8 }],
    shipments: shipments.map((text) => ({
      shipmentSerialNo: text[0],
      skuInfos: Object.fromEntries(pieces(text.slice(1))),
    })),
  } as unknown as OrderExpress;
}

const read = (express: OrderExpress) =>
  groupShipments(express)
    .map(({ shipments, skuOrders }) => {
      const numbers = shipments.map(({ shipmentSerialNo }) => shipmentSerialNo).join('');
      const lines = skuOrders.map(({ skuOrder, quantity }) => `${skuOrder.skuId}:${quantity}`);
      return [numbers || '-', ...lines].join(' ');
    })
    .join(' | ');

test.each([
  ['a line in two parcels', '7:3', ['A 7:2', 'B 7:1'], 'A 7:2 | B 7:1'],
  ['a part that waits', '7:1 8:2', ['A 7:1', 'B 8:1'], 'A 7:1 | B 8:1 | - 8:1'],
  ['lines that wait, each alone', '7:1 8:1', [], '- 7:1 | - 8:1'],
  ['lines by ascending SKU', '8:1 7:1', ['A 8:1 7:1'], 'A 7:1 8:1'],
  ['a parcel of which nothing is told, while something waits', '7:1 8:1', ['A', 'B 7:1'], 'B 7:1 | A 8:1'],
  ['a parcel of which nothing is told, when all has left', '7:1', ['A', 'B 7:1'], 'BA 7:1'],
  ['a gift of the same SKU, sent later', '7:1 7:1', ['A 7:1'], 'A 7:1 | - 7:1'],
  ['a gift of the same SKU, sent along', '7:1 7:1', ['A 7:2'], 'A 7:1 7:1'],
  ['goods of which nothing is known', '9:1', ['A 9:1'], ''],
])('%s', (_, lines, shipments, groups) => {
  expect(read(expressOf(lines, shipments))).toBe(groups);
});

test('a store brings single lines itself', () => {
  const sources = ['7:1', '7:1 8:1'].map(
    (lines) => groupShipments(expressOf(lines, [`A ${lines}`], 2))[0].source,
  );
  expect(sources).toEqual([2, 1]);
});
