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

/** Windows from this width on hold larger texts. */
const WIDE_WINDOW = 360;

/** The height of a line in sizes of its font: less would cut Chinese characters. */
export const LINE_HEIGHT_RATIO = 1.35;

const BODY = 14;
const LARGE = 22;

const TextScaleContext = createContext(1);

/** Texts grow as the phone's owner wants them, as far as the screens hold them. */
export function TextScaleProvider({ children }: { children: ReactNode }) {
  const maxScale = useWindowDimensions().width < WIDE_WINDOW ? 1.125 : 1.3;
  return (
    <TextScaleContext.Provider value={Math.min(useFontScale(), maxScale)}>
      {children}
    </TextScaleContext.Provider>
  );
}

/** Around texts that have a bar or a picture of a fixed size to themselves: they don't grow. */
export const FixedTextScale = ({ children }: { children: ReactNode }) => (
  <TextScaleContext.Provider value={1}>{children}</TextScaleContext.Provider>
);

/** What `scaleText` is given by a text that follows the phone's font size. */
export const useTextScale = () => useContext(TextScaleContext);

const MIN_SCALE = 0.75;

/** What a field keeps free beside its hint, in sizes of its font. */
const PLACEHOLDER_PADDING = 1.5;

/** The hint of an empty field is as large as the field holds it; one of several lines always grows. */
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

/** A note stays smaller than the name above it, which has several lines and doesn't grow; what is large stays as it is. */
const getScaledSize = (size: number, scale: number) =>
  Math.min(size * scale, Math.max(size, size < BODY ? BODY : LARGE));

/**
 * The style with a larger font. Left to the platform, the letters keep to a limit but the height of their line doesn't,
 * which tears rows apart on phones with the largest fonts.
 */
export function scaleText(style: StyleProp<TextStyle>, scale: number): StyleProp<TextStyle> {
  if (scale === 1) return style;
  const ownStyle = { ...StyleSheet.flatten(style) };
  const { fontSize, lineHeight, width, minWidth } = ownStyle;
  if (!fontSize) return ownStyle;
  ownStyle.fontSize = getScaledSize(fontSize, scale);
  const share = ownStyle.fontSize / fontSize;
  // A line that is higher than its letters need has room already.
  if (lineHeight)
    ownStyle.lineHeight = Math.max(lineHeight, Math.min(lineHeight, fontSize * LINE_HEIGHT_RATIO) * share);
  // A column of labels is as wide as their letters.
  if (typeof width === 'number') ownStyle.width = width * share;
  if (typeof minWidth === 'number') ownStyle.minWidth = minWidth * share;
  return ownStyle;
}
