import type { Sku } from '../catalog/catalog';
import { TEST_ITEMS } from '../catalog/testItems';

/** How many points are worth one yuan. */
export const POINTS_PER_YUAN = 100;

/** How many points can pay for one piece: a tenth of its price, or all of it for one test item. */
export const getMaxPointsPerPiece = ({ itemId, price }: Sku) =>
  itemId === TEST_ITEMS.paidByPoints ? price : Math.floor(price / 10);
