import type { DrawingName } from '../../../images/appliances/index';
import type { Finish } from '../../../images/paint';

/** The seed data of an item. `catalog.ts` creates the records of the API from it. */
export interface Listing {
  drawing: DrawingName;
  model: string;
  name: string;
  /** The advertising line below the name. */
  slogan: string;
  finishes: Finish[];
  /** Price in yuan by size. */
  sizes: Record<string, number>;
}

export interface Category {
  id: number;
  name: string;
  /** The name of the second choice besides the color, such as 总容积 or 匹数. */
  sizeName: string;
  /** The illustrated sections of the item screen's detail tab. */
  features: [title: string, line: string][];
  parameters: Record<string, string>;
  /** Outer size in millimeters and weight in kilograms. Zero if the items of the category differ too much. */
  dimensions: [width: number, depth: number, height: number, weight: number];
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
  slogan: string,
  finishes: string,
  sizes: Record<string, number>,
): Listing => ({ drawing, model, name, slogan, finishes: finishes.split(' ') as Finish[], sizes });
