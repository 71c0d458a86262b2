const accent = '#00AAA6';
const accentTap = '#009391';
const red = '#D9161C';
const orange = '#F26522';

const ink = '#262626';
const inkSecondary = '#777777';
const inkMinor = '#AAAAAA';
const inkDisabled = '#CCCCCC';

const paper = '#FFFFFF';
const ground = '#F7F7F7';
const line = '#EEEEEE';
const lineDark = '#DDDDDD';
const fillDisabled = '#DDDDDD';

/** Distances between things; nothing else is a number in a style sheet. */
export const space = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 } as const;

/** The app's colours and sizes by name. */
export const theme = {
  brand_primary: accent,
  brand_success: '#3DC06E',
  brand_warning: orange,
  brand_error: red,
  brand_important: red,
  color_primary: accent,
  color_link: accent,
  color_ghost: accent,
  tabs_color: accent,

  color_text_base: ink,
  color_text_black: ink,
  color_text_dark_black: '#1E1E1E',
  color_text_primary: ink,
  color_text_secondary: inkSecondary,
  color_text_minor: inkSecondary,
  color_text_desc: inkSecondary,
  color_text_disabled: inkDisabled,
  color_text_placeholder: inkMinor,
  color_text_orange: orange,
  color_subtitle_grey: inkSecondary,
  color_shallow_grey: inkSecondary,
  color_icon_base: inkMinor,
  item_price_text: red,
  order_highlight_text: red,
  gold_text: '#B48A61',

  fill_body: ground,
  fill_tap: '#EEEEEE',
  fill_disabled: fillDisabled,
  fill_mask: 'rgba(0, 0, 0, 0.7)',
  fill_grey: ground,
  fill_gray: ground,
  fill_yellow: '#FFFBE6',
  color_dark_background: ground,
  primary_background: '#E8F6F6',
  list_header_bg_color: ground,
  search_bar_fill: '#F5F5F5',
  modal_bg: 'rgba(0, 0, 0, 0.5)',
  shawdow_fill: 'rgba(0, 0, 0, 0.08)',
  pay_success_wrap: accent,
  gold_bank: '#F4ECE2',
  bottom_tab_border_color: line,

  border_color_base: line,
  border_color_grey: lineDark,
  border_color_grey_two: lineDark,
  border_color_grey_opacity: 'rgba(0, 0, 0, 0.08)',
  color_border: line,
  line_border: line,
  lightgray_border: line,

  white: paper,
  black: '#000000',
  red,
  darkred: '#CF1A20',
  lightred: '#FFE6E6',
  green: '#3DC06E',
  yellow: '#FFB401',
  orange,
  gray: inkSecondary,
  lightgray: inkDisabled,
  gainsboro: lineDark,
  shallowgrey: inkMinor,
  dark: ink,
  mainGreen: accent,
  mainRed: red,
  mainGray: inkSecondary,
  primaryGray: inkMinor,
  darkOrangle: '#FF9802',
  bondiBlue: '#009EA1',
  cruise: '#D9F2F2',
  renGou: '#6167B4',

  font_size_base: 14,
  font_size_caption: 12,
  radius_xs: 2,
  radius_sm: 4,
  radius_lg: 8,

  button_height: 36,
  button_height_sm: 28,
  button_height_md: 40,
  button_height_lg: 44,
  button_height_global: 50,
  button_font_size: 14,
  button_font_size_lg: 16,
  button_radius: 4,
  h_button_spacing: 12,
  fixed_button_width: 84,
  primary_button_fill: accent,
  primary_button_fill_tap: accentTap,
  ghost_button_fill_tap: '#E8F6F6',
  link_button_fill_tap: line,

  primaryFontObj: { fontWeight: '400' },
  primaryFontMObj: { fontWeight: '500' },

  /** How many levels an address picker asks for. */
  address_level: 3,
} as const;
