import type { TextStyle } from 'react-native';
import { colors } from './theme';

/**
 * The text styles of the app. Use one of them for each text, and add only margins or, on a colored background, a color.
 */
export const font = {
  /** Title of a page or dialog. */
  headline: { fontSize: 18, fontWeight: '500', color: colors.ink },
  /** Name of a card, sheet or person. */
  title: { fontSize: 16, fontWeight: '500', color: colors.ink },
  /** Heading above rows or next to an image. */
  heading: { fontSize: 14, fontWeight: '600', color: colors.ink },
  /** Normal text, labels and values. */
  body: { fontSize: 14, fontWeight: '400', color: colors.ink },
  /** Less important text next to `body`. */
  aside: { fontSize: 14, fontWeight: '400', color: colors.inkSoft },
  /** Like `body`, where there is little room. */
  small: { fontSize: 12, fontWeight: '400', color: colors.ink },
  /** Explanations, dates and counts. */
  note: { fontSize: 12, fontWeight: '400', color: colors.inkSoft },
  /** Text on tags and badges. */
  tag: { fontSize: 10, fontWeight: '400', color: colors.red },
  /** Text that can be tapped. */
  link: { fontSize: 14, fontWeight: '400', color: colors.accent },
  /** Errors and warnings. */
  warning: { fontSize: 12, fontWeight: '400', color: colors.red },
  /** A price. It never shrinks, so that it isn't cut off; the text next to it gets less room instead. */
  price: { fontSize: 16, fontWeight: '600', color: colors.red, flexShrink: 0 },
  /** The most important number of a screen, such as a balance. */
  amount: { fontSize: 26, fontWeight: '600', color: colors.ink, flexShrink: 0 },
} as const satisfies Record<string, TextStyle>;
