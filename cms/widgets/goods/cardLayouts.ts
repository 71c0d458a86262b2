/**
 * The layouts that operators can select in the page designer. In `fulll` the image is on the left, in `fullr` on the
 * right.
 */
export type CardLayout = 'full' | 'half' | 'third' | 'fulll' | 'fullr';

export interface CardArrangement {
  columns: number;
  /** Space between columns. */
  gap: number;
  rowGap: number;
  /** Position of the image relative to the text. */
  imagePosition: 'top' | 'left' | 'right';
  /** The image's height divided by its width. */
  proportion: number;
  /** For three columns: centered text, and no button. */
  isSmall?: boolean;
  /** Puts the name on the left, and the price and button on the right. */
  isWide?: boolean;
}

export const cardLayouts: Record<CardLayout, CardArrangement> = {
  full: { columns: 1, gap: 0, rowGap: 12, imagePosition: 'top', proportion: 148 / 351, isWide: true },
  half: { columns: 2, gap: 8, rowGap: 8, imagePosition: 'top', proportion: 1 },
  third: { columns: 3, gap: 6, rowGap: 6, imagePosition: 'top', proportion: 1, isSmall: true },
  fulll: { columns: 1, gap: 0, rowGap: 12, imagePosition: 'left', proportion: 1 },
  fullr: { columns: 1, gap: 0, rowGap: 12, imagePosition: 'right', proportion: 1 },
};
