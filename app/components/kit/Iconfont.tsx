import { colors } from 'app/components/style/theme';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { iconGlyphs } from './iconGlyphs.generated';
import { type IconSize, iconSizes } from './iconSizes';

export type IconfontType = keyof typeof iconGlyphs;

export interface IconfontProps {
  type: IconfontType;
  /** By default the font size in `style`, or 22. */
  size?: IconSize | number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** An icon of the icon font. If `type` comes from the server and is unknown here, the space stays empty. */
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
