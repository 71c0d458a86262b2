import { CouponStatus } from 'app/domain/coupon';

const { used, ready, usable, givenAway, expired, void: isVoid } = CouponStatus;
const [UNUSED, USED, EXPIRED] = [0, 1, 2];

/** Whether a code of the maker's own can be used, which depends on the list in which it stands. */
export const isCodeUsable = (status: number, tabIndex: number) =>
  status === ready || (status === usable && tabIndex === UNUSED);

/** What became of a code that can't be used; nothing where that isn't known. */
export function getCodeStatusText(status: number, tabIndex: number): string | undefined {
  if (tabIndex === USED || status === used) return '已使用';
  if (status === givenAway) return '已转赠';
  if (tabIndex === EXPIRED || status === expired) return '已过期';
  return status === isVoid ? '已失效' : undefined;
}
