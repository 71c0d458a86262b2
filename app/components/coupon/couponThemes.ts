interface CouponTheme {
  /**
   * Gradient of the upper part, from left to right. The left color is the darker one, because the text starts there.
   */
  background: readonly [string, string];
  upperTextColor: string;
  primary: string;
  onPrimary: string;
  /** Color of buttons without a fill. It must be readable on `background`. */
  outlinedButton: string;
  lowerBackground: string;
  lowerTextColor: string;
}

const white = '#FFFFFF';

const createTheme = (
  background: CouponTheme['background'],
  primary: string,
  lowerBackground: string,
  changes: Partial<CouponTheme> = {},
): CouponTheme => ({
  background,
  upperTextColor: white,
  primary,
  onPrimary: white,
  outlinedButton: white,
  lowerBackground,
  lowerTextColor: primary,
  ...changes,
});

export const CouponCardColorThemes = {
  black: createTheme(['#2B2B2B', '#4A4039'], '#FFD38B', '#FDEAD0', {
    upperTextColor: '#FFD38B',
    outlinedButton: '#FFD38B',
    onPrimary: '#693A26',
    lowerTextColor: '#693A26',
  }),
  orange: createTheme(['#E8590C', '#FF8F1F'], '#FA8C16', '#FFF7E6'),
  red: createTheme(['#D4151C', '#FF5A5F'], '#F5222D', '#FFF1F0'),
  rosy: createTheme(['#D63A1A', '#FF6A33'], '#FA541C', '#FFF2E8'),
  blue: createTheme(['#1677D9', '#3FA0FF'], '#1890FF', '#E6F7FF'),
  gray: createTheme(['#808080', '#A6A6A6'], '#8C8C8C', '#F5F5F5'),
} satisfies Record<string, CouponTheme>;

export type CouponThemeName = keyof typeof CouponCardColorThemes;

/** The name and colors of each coupon type. */
export const couponTypes: Record<number, { label: string; theme: CouponThemeName }> = {
  0: { label: '平台券', theme: 'rosy' },
  1: { label: '商品券', theme: 'orange' },
  2: { label: '订单券', theme: 'blue' },
  42: { label: '认筹券', theme: 'blue' },
  44: { label: '订单券', theme: 'blue' },
};
