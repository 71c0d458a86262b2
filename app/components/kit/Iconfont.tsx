import { colors } from 'app/components/style/theme';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { iconGlyphs } from './iconGlyphs.generated';
import { type IconSize, iconSizes } from './iconSizes';

export type IconfontType = keyof typeof iconGlyphs;

export interface IconfontProps {
  type: IconfontType;
  /** Without it the style's font size holds, else 22. */
  size?: IconSize | number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** One glyph of the icon font. It takes its place in the layout even while the font has no such glyph. */
export function Iconfont({ type, size, color = colors.inkSoft, style }: IconfontProps) {
  const fontSize =
    (typeof size === 'string' ? iconSizes[size] : size) ||
    StyleSheet.flatten(style)?.fontSize ||
    iconSizes.md;
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.glyph, { color, fontSize, minWidth: fontSize, minHeight: fontSize }, style]}
    >
      {iconGlyphs[type] ?? ''}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: {
    fontFamily: 'iconfont',
    fontStyle: 'normal',
    fontWeight: 'normal',
    includeFontPadding: false,
    textAlign: 'center',
  },
});
