/** The arrangements that an operator can choose. */
export type CardLayout = 'full' | 'half' | 'third' | 'fulll' | 'fullr';

export interface CardArrangement {
  columns: number;
  /** Between columns and between rows. */
  gap: number;
  rowGap: number;
  /** Where the picture stands. */
  imagePosition: 'top' | 'left' | 'right';
  /** Its height by its width. */
  proportion: number;
  /** Small cards have centred texts and no button. */
  isSmall?: boolean;
  /** Names on the left, price and button on the right. */
  isWide?: boolean;
}

export const cardLayouts: Record<CardLayout, CardArrangement> = {
  full: { columns: 1, gap: 0, rowGap: 12, imagePosition: 'top', proportion: 148 / 351, isWide: true },
  half: { columns: 2, gap: 8, rowGap: 8, imagePosition: 'top', proportion: 1 },
  third: { columns: 3, gap: 6, rowGap: 6, imagePosition: 'top', proportion: 1, isSmall: true },
  fulll: { columns: 1, gap: 0, rowGap: 12, imagePosition: 'left', proportion: 1 },
  fullr: { columns: 1, gap: 0, rowGap: 12, imagePosition: 'right', proportion: 1 },
};
