import { fontFamily } from 'app/components/style/fontFamily';
import { textWrap } from 'app/components/style/textWrap';
import { colors } from 'app/components/style/theme';
import { createContext, type ReactNode, useContext } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { LINE_HEIGHT_RATIO, scaleText, useTextScale } from './textScale';

export interface TextProps extends Omit<NativeTextProps, 'ellipsizeMode' | 'maxFontSizeMultiplier'> {
  /** By default 1: longer text ends in "…". 0 means no limit. */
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

function getLineHeight(size: number, numberOfLines: number): number {
  if (size === 12 && numberOfLines !== 1) return 18;
  return lineHeights[size] ?? Math.round(size * LINE_HEIGHT_RATIO);
}

/** Whether the content is empty. Android would reserve a line for it, unlike browsers, so it gets a height of 0. */
const isEmptyContent = (content: ReactNode): boolean =>
  Array.isArray(content) ? content.every(isEmptyContent) : content === '' || (content ?? false) === false;

/** The factor by which the enclosing `Text` is scaled; undefined outside of a `Text`. */
const ParentTextScaleContext = createContext<number | undefined>(undefined);

/**
 * The app's text. By default it is cut off after one line, and scales with the phone's font size. Text with several
 * lines doesn't scale. A `Text` inside another one inherits its style.
 */
export function Text({
  numberOfLines = 1,
  allowFontScaling = numberOfLines === 1,
  style,
  ...props
}: TextProps) {
  const parentScale = useContext(ParentTextScaleContext);
  const textScale = useTextScale();
  if (parentScale) return <NativeText {...props} style={scaleText(style, parentScale)} />;
  const scale = allowFontScaling ? textScale : 1;
  const ownStyle: TextStyle = StyleSheet.flatten(style) ?? {};
  const fontSize = ownStyle.fontSize ?? DEFAULT_SIZE;
  const textStyle: TextStyle = {
    fontFamily,
    fontSize,
    fontWeight: '400',
    color: colors.ink,
    lineHeight: getLineHeight(fontSize, numberOfLines),
    height: isEmptyContent(props.children) ? 0 : undefined,
    ...(numberOfLines !== 1 && textWrap),
    ...ownStyle,
  };
  return (
    <ParentTextScaleContext.Provider value={scale}>
      <NativeText
        textBreakStrategy="balanced"
        {...props}
        allowFontScaling={false}
        numberOfLines={numberOfLines || undefined}
        ellipsizeMode="tail"
        style={scaleText(textStyle, scale)}
      />
    </ParentTextScaleContext.Provider>
  );
}
