import type { Fen } from 'app/core/format/money';
import type { Promotion } from 'app/domain/promotion';

/** What coupons take off together. */
export const getCouponsValue = (coupons: readonly Pick<Promotion, 'behaviorParams'>[]): Fen =>
  coupons.reduce((sum, { behaviorParams }) => sum + (behaviorParams?.reduceFee ?? 0), 0);
