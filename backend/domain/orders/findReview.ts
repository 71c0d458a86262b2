import type { BackendState } from '../../state';
import type { OrderLine } from './order';

/** The buyer's review of what they bought. */
export const findReview = ({ reviews }: BackendState, { id, skuId }: OrderLine) =>
  reviews.get(Math.floor(skuId / 100))?.find(({ lineId }) => lineId === id);

export const isReviewed = (state: BackendState, line: OrderLine) => findReview(state, line) !== undefined;
