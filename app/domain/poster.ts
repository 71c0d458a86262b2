/**
 * The background's sides, `fontSize` and `lineHeight` are twice as large as drawn. Its designer may have emptied one, or
 * typed "12px".
 */
type PosterLengths = Partial<
  Record<'left' | 'top' | 'width' | 'height' | 'fontSize' | 'lineHeight' | 'MaxLineNumber', number | string>
>;

/** One element of a poster, as its designer placed it on a canvas 375 wide. */
export interface PosterElement extends PosterLengths {
  /** The "background" also tells the poster's height. */
  key: string;
  type: string;
  /** Which value the element shows. */
  enums?: string;
  /** A text, in which "$template" stands for that value. */
  content?: string;
  url?: string;
  color?: string;
  breakWord?: boolean;
}

export const PosterType = { general: 1, designPage: 2, item: 3 } as const;
