import { CASES } from './cases';
import type { Sku } from './catalogue';

/** Points for one yuan. */
export const POINTS_PER_YUAN = 100;

/** The points that help to pay for one piece: a tenth of its price, and for some goods all of it. */
export const pointsFor = ({ itemId, price }: Sku) =>
  itemId === CASES.paidByPoints ? price : Math.floor(price / 10);
