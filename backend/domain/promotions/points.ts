import type { Sku } from '../catalog/catalog';
import { TEST_ITEMS } from '../catalog/testItems';

/** Points for one yuan. */
export const POINTS_PER_YUAN = 100;

/** The points that help to pay for one piece: a tenth of its price, and for some goods all of it. */
export const getMaxPointsPerPiece = ({ itemId, price }: Sku) =>
  itemId === TEST_ITEMS.paidByPoints ? price : Math.floor(price / 10);
