import type { DrawingName } from '../../../images/appliances/index';
import type { Finish } from '../../../images/paint';

/** One item as the shop's buyers write it down; `catalog.ts` makes the records of it. */
export interface Listing {
  drawing: DrawingName;
  model: string;
  name: string;
  /** The selling line under the name. */
  line: string;
  finishes: Finish[];
  /** Price in yuan by size. */
  sizes: Record<string, number>;
}

export interface Category {
  id: number;
  name: string;
  /** What a shopper chooses beside the colour, such as 总容积 or 匹数. */
  sizeName: string;
  /** The pages of the detail tab: headline and line. */
  features: [title: string, line: string][];
  parameters: Record<string, string>;
  /** Outer measures in millimetres, kilograms; zeros where the listings have none in common. */
  measures: [width: number, depth: number, height: number, weight: number];
  listings: Listing[];
}

export interface Department {
  id: number;
  name: string;
  categories: Category[];
}

export const listing = (
  drawing: DrawingName,
  model: string,
  name: string,
  line: string,
  finishes: string,
  sizes: Record<string, number>,
): Listing => ({ drawing, model, name, line, finishes: finishes.split(' ') as Finish[], sizes });
