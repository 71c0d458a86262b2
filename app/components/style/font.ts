import type { TextStyle } from 'react-native';
import { colors } from './theme';

/** Every text is one of these. A screen adds its own room, and a colour where the ground has one. */
export const font = {
  /** What a page or a dialog is about. */
  headline: { fontSize: 18, fontWeight: '500', color: colors.ink },
  /** A thing of its own: a card, a sheet, a person. */
  title: { fontSize: 16, fontWeight: '500', color: colors.ink },
  /** Over some rows or beside a picture. */
  heading: { fontSize: 14, fontWeight: '600', color: colors.ink },
  /** What is read: texts, labels, values. */
  body: { fontSize: 14, fontWeight: '400', color: colors.ink },
  /** Stands back behind a body beside it. */
  aside: { fontSize: 14, fontWeight: '400', color: colors.inkSoft },
  /** A body where room is scarce. */
  small: { fontSize: 12, fontWeight: '400', color: colors.ink },
  /** Explains, dates, counts. */
  note: { fontSize: 12, fontWeight: '400', color: colors.inkSoft },
  /** On a tag or a badge. */
  tag: { fontSize: 10, fontWeight: '400', color: colors.red },
  /** Can be tapped. */
  link: { fontSize: 14, fontWeight: '400', color: colors.accent },
  /** Went wrong, or will. */
  warning: { fontSize: 12, fontWeight: '400', color: colors.red },
  /** What something costs. It keeps its width: what stands beside it gives way. */
  price: { fontSize: 16, fontWeight: '600', color: colors.red, flexShrink: 0 },
  /** The one figure that a screen is about. */
  amount: { fontSize: 26, fontWeight: '600', color: colors.ink, flexShrink: 0 },
} as const satisfies Record<string, TextStyle>;
