import type { ViewStyle } from 'react-native';
import { colors } from './theme';

const widthKeys = {
  top: 'borderTopWidth',
  right: 'borderRightWidth',
  bottom: 'borderBottomWidth',
  left: 'borderLeftWidth',
  '': 'borderWidth',
} as const;

/** A side of a view; `''` means all four. */
export type BorderSide = keyof typeof widthKeys;

/** Returns the style of a border. By default a thin gray line at the bottom. */
export function getBorderStyle(
  sides: BorderSide | readonly BorderSide[] = 'bottom',
  borderColor: string = colors.line,
  width = 1,
  borderStyle: ViewStyle['borderStyle'] = 'solid',
): ViewStyle {
  const widths = [sides].flat().map((side) => [widthKeys[side], width]);
  return { borderStyle, borderColor, ...Object.fromEntries(widths) };
}
