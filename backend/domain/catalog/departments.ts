import { accessories } from './listings/accessories';
import { air } from './listings/air';
import { cooling } from './listings/cooling';
import { kitchen } from './listings/kitchen';
import { laundry } from './listings/laundry';
import type { Category } from './listings/listing';
import { cleaning, living } from './listings/living';
import { smallAppliances } from './listings/smallAppliances';
import { createSpareParts } from './listings/spareParts';
import { water } from './listings/water';

/** The departments of the category tab, in the order in which they are shown. */
export const DEPARTMENTS = [cooling, laundry, air, living, water, kitchen, cleaning, smallAppliances];

/** A thousand items for testing long lists. Only searches for "配件" find them. */
export const SPARE_PARTS = createSpareParts(DEPARTMENTS.flatMap(({ categories }) => categories));

export const ALL_CATEGORIES: Category[] = [
  ...[...DEPARTMENTS, accessories].flatMap(({ categories }) => categories),
  SPARE_PARTS,
];

export const getItemId = (category: Category, index: number) => category.id * 100 + index + 1;
