const YUAN = 100;

/** What an order has to reach for a gift of each zone, and the gifts. */
export const GIFT_ZONES = [
  { id: 1, text: '满3000元专区', minimum: 3000 * YUAN, itemIds: [90601, 90602] },
  { id: 2, text: '满6000元专区', minimum: 6000 * YUAN, itemIds: [90603, 90604] },
  /** Named by its amount. */
  { id: 3, minimum: 10_000 * YUAN, itemIds: [90605] },
];

/** What a certificate has to be worth for this gift. */
export const getMinimumOrderFee = (itemId: number) =>
  GIFT_ZONES.find(({ itemIds }) => itemIds.includes(itemId))?.minimum ?? Number.POSITIVE_INFINITY;
