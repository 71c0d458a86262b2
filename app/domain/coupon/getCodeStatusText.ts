import { CouponStatus } from 'app/domain/coupon';

const { used, ready, usable, givenAway, expired, void: isVoid } = CouponStatus;
const [UNUSED, USED, EXPIRED] = [0, 1, 2];

/** Whether a Q code (the brand's own coupon code) can be used. This also depends on the tab that lists it. */
export const isCodeUsable = (status: number, tabIndex: number) =>
  status === ready || (status === usable && tabIndex === UNUSED);

/** Why a Q code can't be used; undefined if the status is unknown. */
export function getCodeStatusText(status: number, tabIndex: number): string | undefined {
  if (tabIndex === USED || status === used) return '已使用';
  if (status === givenAway) return '已转赠';
  if (tabIndex === EXPIRED || status === expired) return '已过期';
  return status === isVoid ? '已失效' : undefined;
}
