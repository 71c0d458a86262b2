import type { MallState } from '../state';
import { standingLines } from './book/taken';
import { CASES } from './cases';
import type { Sku } from './catalogue';
import type { Person } from './people';

/** Points for one yuan. */
export const POINTS_PER_YUAN = 100;

/** The points that help to pay for one piece: a tenth of its price, and for some goods all of it. */
export const pointsFor = ({ itemId, price }: Sku) =>
  itemId === CASES.paidByPoints ? price : Math.floor(price / 10);

/** What somebody can pay with now. */
export const pointsOf = (state: MallState, { id, points }: Person) =>
  points -
  standingLines(state)
    .filter(({ order }) => order.buyerId === id)
    .reduce((sum, { line }) => sum + line.cuts.points, 0);
