import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';

/** Styles of the small round buttons on coupons. */
export const couponButton = createStyles({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  /** For several buttons below each other. */
  short: { width: 60, height: 16, paddingHorizontal: 0 },
  text: { ...font.small },
});
