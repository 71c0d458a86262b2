import { fontFamily } from 'app/components/style/fontFamily';
import { colors } from 'app/components/style/theme';
import { createContext, useContext } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  StyleSheet,
  type TextStyle,
} from 'react-native';

export interface TextProps extends Omit<NativeTextProps, 'ellipsizeMode'> {
  /** One line unless given; 0 for no limit. */
  numberOfLines?: number;
}

const lineHeights: Record<number, number> = {
  10: 14,
  11: 16,
  12: 16,
  13: 18,
  14: 20,
  16: 22,
  18: 24,
};
/** Of a size that isn't listed: less would cut Chinese characters. */
const LINE = 1.35;
const DEFAULT_SIZE = 14;

function lineHeightOf(size: number, numberOfLines: number): number {
  if (size === 12 && numberOfLines !== 1) return 18;
  return lineHeights[size] ?? Math.round(size * LINE);
}

const InsideText = createContext(false);

/** The app's text: one line with an ellipsis unless told otherwise. A text inside a text takes its looks from there. */
export function Text({ numberOfLines = 1, style, ...props }: TextProps) {
  const inside = useContext(InsideText);
  if (inside) return <NativeText {...props} style={style} />;
  const own: TextStyle = StyleSheet.flatten(style) ?? {};
  const fontSize = own.fontSize ?? DEFAULT_SIZE;
  return (
    <InsideText.Provider value={true}>
      <NativeText
        allowFontScaling={false}
        {...props}
        numberOfLines={numberOfLines || undefined}
        ellipsizeMode="tail"
        style={{
          fontFamily,
          fontSize,
          fontWeight: '400',
          color: colors.ink,
          lineHeight: lineHeightOf(fontSize, numberOfLines),
          ...own,
        }}
      />
    </InsideText.Provider>
  );
}
