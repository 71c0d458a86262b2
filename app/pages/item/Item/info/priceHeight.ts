/** Regular and sale prices have the same height, to avoid a layout shift when a promotion loads. */
export const PRICE_HEIGHT = 58;
