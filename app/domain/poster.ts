/**
 * Sizes as entered in the CMS: they can be empty or have a unit, such as "12px". `fontSize`, `lineHeight` and the size
 * of the background are twice as large as drawn.
 */
type PosterLengths = Partial<
  Record<'left' | 'top' | 'width' | 'height' | 'fontSize' | 'lineHeight' | 'MaxLineNumber', number | string>
>;

/** An element of a poster. The poster is 375 wide. */
export interface PosterElement extends PosterLengths {
  /** Identifies the element. The one named "background" also sets the height of the poster. */
  key: string;
  type: string;
  /** Name of the value that the element shows, such as the item's price. */
  enums?: string;
  /** Text; "$template" is replaced by the value of `enums`. */
  content?: string;
  url?: string;
  color?: string;
  breakWord?: boolean;
}

export const PosterType = { general: 1, designPage: 2, item: 3 } as const;
