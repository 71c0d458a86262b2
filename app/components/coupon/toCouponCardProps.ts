import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import type { Promotion } from 'app/domain/promotion';

export type CouponDefinition = Pick<
  Promotion,
  'name' | 'type' | 'behaviorParams' | 'conditionParams' | 'extra'
>;

/** Returns a period such as `06.01 00:00-06.30 23:59`. */
export const formatValidity = ({ startAt, endAt }: Pick<Promotion, 'startAt' | 'endAt'>) =>
  [startAt, endAt].map((time) => formatDate(time, 'MM.DD HH:mm')).join('-');

/** Converts a coupon and its validity period to props for `CouponCard`. */
export const toCouponCardProps = (
  { name, type, behaviorParams, conditionParams, extra }: CouponDefinition,
  valid: Parameters<typeof formatValidity>[0],
) => ({
  name,
  type,
  amount: behaviorParams?.reduceFee,
  useConditions: `满 ${amountFormat(conditionParams?.conditionFee)} 元可用`,
  useRange: extra?.restrictions,
  useTimeRange: formatValidity(valid),
});
