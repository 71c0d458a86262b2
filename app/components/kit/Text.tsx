import { fontFamily } from 'app/components/style/fontFamily';
import { colors } from 'app/components/style/theme';
import { createContext, type ReactNode, useContext } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { LINE, scaleText, useFontGrowth } from './textScale';

export interface TextProps extends Omit<NativeTextProps, 'ellipsizeMode' | 'maxFontSizeMultiplier'> {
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
const DEFAULT_SIZE = 14;

function lineHeightOf(size: number, numberOfLines: number): number {
  if (size === 12 && numberOfLines !== 1) return 18;
  return lineHeights[size] ?? Math.round(size * LINE);
}

/** Takes no room in a browser, and a line on Android. */
const isNothing = (content: ReactNode): boolean =>
  Array.isArray(content) ? content.every(isNothing) : content === '' || (content ?? false) === false;

/** How much the text around a text has grown; undefined outside of texts. */
const GrowthAround = createContext<number | undefined>(undefined);

/**
 * The app's text: one line with an ellipsis unless told otherwise. One line grows with the phone's font size. A text
 * inside a text takes its looks from there.
 */
export function Text({
  numberOfLines = 1,
  allowFontScaling = numberOfLines === 1,
  style,
  ...props
}: TextProps) {
  const growthAround = useContext(GrowthAround);
  const fontGrowth = useFontGrowth();
  if (growthAround) return <NativeText {...props} style={scaleText(style, growthAround)} />;
  const growth = allowFontScaling ? fontGrowth : 1;
  const own: TextStyle = StyleSheet.flatten(style) ?? {};
  const fontSize = own.fontSize ?? DEFAULT_SIZE;
  const looks: TextStyle = {
    fontFamily,
    fontSize,
    fontWeight: '400',
    color: colors.ink,
    lineHeight: lineHeightOf(fontSize, numberOfLines),
    height: isNothing(props.children) ? 0 : undefined,
    ...own,
  };
  return (
    <GrowthAround.Provider value={growth}>
      <NativeText
        {...props}
        allowFontScaling={false}
        numberOfLines={numberOfLines || undefined}
        ellipsizeMode="tail"
        style={scaleText(looks, growth)}
      />
    </GrowthAround.Provider>
  );
}
