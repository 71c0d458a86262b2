/** The price stands in a strip of one height, whether usual or promoted: what follows keeps its place. */
export const PRICE_HEIGHT = 58;
