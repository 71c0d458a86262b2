/** One element of a poster, as its designer placed it on a canvas 375 wide. */
export interface PosterElement {
  /** The "background" also tells the poster's height. */
  key: string;
  type: string;
  /** Which value the element shows. */
  enums?: string;
  /** A text, in which "$template" stands for that value. */
  content?: string;
  url?: string;
  left: number;
  top: number;
  /** The background's sides, `fontSize` and `lineHeight` are twice as large as drawn. */
  width?: number;
  height?: number;
  fontSize?: number;
  lineHeight?: number;
  color?: string;
  breakWord?: boolean;
  MaxLineNumber?: number;
}

export const PosterType = { general: 1, designPage: 2, item: 3 } as const;
