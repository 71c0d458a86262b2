interface CouponTheme {
  /** The upper part, from left to right. */
  background: readonly [string, string];
  upperText: string;
  primary: string;
  onPrimary: string;
  /** Of a button without a fill: it has to be read on the ground. */
  outlined: string;
  lowerBackground: string;
  lowerText: string;
}

const white = '#FFFFFF';

const createTheme = (
  background: CouponTheme['background'],
  primary: string,
  lowerBackground: string,
  changes: Partial<CouponTheme> = {},
): CouponTheme => ({
  background,
  upperText: white,
  primary,
  onPrimary: white,
  outlined: white,
  lowerBackground,
  lowerText: primary,
  ...changes,
});

export const CouponCardColorThemes = {
  black: createTheme(['#2B2B2B', '#4A4039'], '#FFD38B', '#FDEAD0', {
    upperText: '#FFD38B',
    outlined: '#FFD38B',
    onPrimary: '#693A26',
    lowerText: '#693A26',
  }),
  orange: createTheme(['#FFB057', '#FF8F1F'], '#FA8C16', '#FFF7E6'),
  red: createTheme(['#FF7A75', '#F5383F'], '#F5222D', '#FFF1F0'),
  rosy: createTheme(['#FF9A6C', '#FF6A33'], '#FA541C', '#FFF2E8'),
  blue: createTheme(['#69B7FF', '#2F97FF'], '#1890FF', '#E6F7FF'),
  gray: createTheme(['#B5B5B5', '#9B9B9B'], '#8C8C8C', '#F5F5F5'),
} satisfies Record<string, CouponTheme>;

export type CouponThemeName = keyof typeof CouponCardColorThemes;

/** What each kind of coupon is called, and its colours. */
export const couponTypes: Record<number, { label: string; theme: CouponThemeName }> = {
  0: { label: '平台券', theme: 'rosy' },
  1: { label: '商品券', theme: 'orange' },
  2: { label: '订单券', theme: 'blue' },
  42: { label: '认筹券', theme: 'blue' },
  44: { label: '订单券', theme: 'blue' },
};
