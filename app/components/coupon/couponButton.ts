import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';

/** The small round buttons of the coupon cards. */
export const couponButton = createStyles({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  /** Where several stand over each other. */
  short: { width: 60, height: 16, paddingHorizontal: 0 },
  text: { ...font.small },
});
