import type { MallState } from '../../state';
import type { Line } from './order';

/** The buyer's review of what they bought. */
export const reviewOf = ({ reviews }: MallState, { id, skuId }: Line) =>
  reviews.get(Math.floor(skuId / 100))?.find(({ lineId }) => lineId === id);

export const isReviewed = (state: MallState, line: Line) => reviewOf(state, line) !== undefined;
