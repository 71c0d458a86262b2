import { getWindowWidth } from 'app/components/style/windowSize';
import { useFontScale } from 'app/core/device/useFontScale';
import { createContext, type ReactNode, useContext, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  useWindowDimensions,
} from 'react-native';

/** If the window is narrower than this, text grows less, because there is no room for it. */
const WIDE_WINDOW = 360;

/** Line height divided by the font size. With less, Chinese characters would be cut off. */
export const LINE_HEIGHT_RATIO = 1.35;

const BODY = 14;
const LARGE = 22;

const TextScaleContext = createContext(1);

/** Lets text grow with the phone's font size, up to a limit that the screens have room for. */
export function TextScaleProvider({ children }: { children: ReactNode }) {
  const maxScale = useWindowDimensions().width < WIDE_WINDOW ? 1.125 : 1.3;
  return (
    <TextScaleContext.Provider value={Math.min(useFontScale(), maxScale)}>
      {children}
    </TextScaleContext.Provider>
  );
}

/** Texts inside don't grow with the phone's font size. Use it in bars and images of a fixed height. */
export const FixedTextScale = ({ children }: { children: ReactNode }) => (
  <TextScaleContext.Provider value={1}>{children}</TextScaleContext.Provider>
);

/** Returns the factor by which text grows with the phone's font size. Pass it to `scaleText`. */
export const useTextScale = () => useContext(TextScaleContext);

const MIN_SCALE = 0.75;

/** Space to leave free next to a placeholder, as a multiple of the font size. */
const PLACEHOLDER_PADDING = 1.5;

/**
 * Returns the factor by which to scale the placeholder of a text field, so that it fits into the field. In fields with
 * several lines it always grows with the phone's font size.
 */
export function usePlaceholderScale({ placeholder = '', multiline }: TextInputProps, fontSize = BODY) {
  const scale = useTextScale();
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const shouldMeasure = scale > 1 || getWindowWidth() < WIDE_WINDOW;
  return {
    scale: multiline
      ? scale
      : Math.max(MIN_SCALE, Math.min(scale, width / ((placeholder.length + PLACEHOLDER_PADDING) * fontSize))),
    onLayout: shouldMeasure
      ? (event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width)
      : undefined,
  };
}

/**
 * Returns the scaled font size, within limits. Small text grows to at most 14: a note must not become larger than the
 * name above it, which doesn't grow if it has several lines. Text larger than 22 doesn't grow at all.
 */
const getScaledSize = (size: number, scale: number) =>
  Math.min(size * scale, Math.max(size, size < BODY ? BODY : LARGE));

/**
 * Returns the style with a larger font size. React Native's own scaling limits the font size but not the line height,
 * which would break rows on phones with very large fonts.
 */
export function scaleText(style: StyleProp<TextStyle>, scale: number): StyleProp<TextStyle> {
  if (scale === 1) return style;
  const ownStyle = { ...StyleSheet.flatten(style) };
  const { fontSize, lineHeight, width, minWidth } = ownStyle;
  if (!fontSize) return ownStyle;
  ownStyle.fontSize = getScaledSize(fontSize, scale);
  const share = ownStyle.fontSize / fontSize;
  // Increase the line height only if the larger letters wouldn't fit into it.
  if (lineHeight)
    ownStyle.lineHeight = Math.max(lineHeight, Math.min(lineHeight, fontSize * LINE_HEIGHT_RATIO) * share);
  // Columns of labels have a fixed width, which has to grow with their text.
  if (typeof width === 'number') ownStyle.width = width * share;
  if (typeof minWidth === 'number') ownStyle.minWidth = minWidth * share;
  return ownStyle;
}
