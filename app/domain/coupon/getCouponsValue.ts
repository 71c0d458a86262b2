import type { Fen } from 'app/core/format/money';
import type { Promotion } from 'app/domain/promotion';

/** Total discount of several coupons. */
export const getCouponsValue = (coupons: readonly Pick<Promotion, 'behaviorParams'>[]): Fen =>
  coupons.reduce((sum, { behaviorParams }) => sum + (behaviorParams?.reduceFee ?? 0), 0);
