import type { BackendState } from '../../state';
import type { OrderLine } from './order';

/** Returns the buyer's review of this order line, if there is one. */
export const findReview = ({ reviews }: BackendState, { id, skuId }: OrderLine) =>
  reviews.get(Math.floor(skuId / 100))?.find(({ lineId }) => lineId === id);

export const isReviewed = (state: BackendState, line: OrderLine) => findReview(state, line) !== undefined;
