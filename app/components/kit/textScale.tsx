import { getWindowWidth } from 'app/components/style/window';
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
const ROOMY = 360;

/** The height of a line in sizes of its font: less would cut Chinese characters. */
export const LINE = 1.35;

const BODY = 14;
const LARGE = 22;

const FontGrowth = createContext(1);

/** Texts grow as the phone's owner wants them, as far as the screens hold them. */
export function TextScaleProvider({ children }: { children: ReactNode }) {
  const most = useWindowDimensions().width < ROOMY ? 1.125 : 1.3;
  return <FontGrowth.Provider value={Math.min(useFontScale(), most)}>{children}</FontGrowth.Provider>;
}

/** Around texts that have a bar or a picture of a fixed size to themselves: they don't grow. */
export const FixedTextScale = ({ children }: { children: ReactNode }) => (
  <FontGrowth.Provider value={1}>{children}</FontGrowth.Provider>
);

/** What `scaleText` is given by a text that follows the phone's font size. */
export const useFontGrowth = () => useContext(FontGrowth);

const LEAST = 0.75;

/** What a field keeps free beside its hint, in sizes of its font. */
const BESIDE = 1.5;

/** The hint of an empty field is as large as the field holds it; one of several lines always grows. */
export function usePlaceholderScale({ placeholder: hint = '', multiline }: TextInputProps, fontSize = BODY) {
  const growth = useFontGrowth();
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const isTight = growth > 1 || getWindowWidth() < ROOMY;
  return {
    growth: multiline
      ? growth
      : Math.max(LEAST, Math.min(growth, width / ((hint.length + BESIDE) * fontSize))),
    onLayout: isTight ? (event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width) : undefined,
  };
}

/** A note stays smaller than the name above it, which has several lines and doesn't grow; what is large stays as it is. */
const grownSize = (size: number, growth: number) =>
  Math.min(size * growth, Math.max(size, size < BODY ? BODY : LARGE));

/**
 * The style with a larger font. Left to the platform, the letters keep to a limit but the height of their line doesn't,
 * which tears rows apart on phones with the largest fonts.
 */
export function scaleText(style: StyleProp<TextStyle>, growth: number): StyleProp<TextStyle> {
  if (growth === 1) return style;
  const own = { ...StyleSheet.flatten(style) };
  const { fontSize, lineHeight, width, minWidth } = own;
  if (!fontSize) return own;
  own.fontSize = grownSize(fontSize, growth);
  const share = own.fontSize / fontSize;
  // A line that is higher than its letters need has room already.
  if (lineHeight) own.lineHeight = Math.max(lineHeight, Math.min(lineHeight, fontSize * LINE) * share);
  // A column of labels is as wide as their letters.
  if (typeof width === 'number') own.width = width * share;
  if (typeof minWidth === 'number') own.minWidth = minWidth * share;
  return own;
}
