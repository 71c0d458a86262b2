const YUAN = 100;

/** The gifts by price range: an order of at least `minimum` earns a gift of that zone. */
export const GIFT_ZONES = [
  { id: 1, text: '满3000元专区', minimum: 3000 * YUAN, itemIds: [90601, 90602] },
  { id: 2, text: '满6000元专区', minimum: 6000 * YUAN, itemIds: [90603, 90604] },
  /** Has no `text`, so that the app has to name it by its amount. */
  { id: 3, minimum: 10_000 * YUAN, itemIds: [90605] },
];

/** The minimum order price for a certificate that can be exchanged for this gift. */
export const getMinimumOrderFee = (itemId: number) =>
  GIFT_ZONES.find(({ itemIds }) => itemIds.includes(itemId))?.minimum ?? Number.POSITIVE_INFINITY;
