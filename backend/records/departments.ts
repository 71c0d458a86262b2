import { air } from './listings/air';
import { cooling } from './listings/cooling';
import { extras } from './listings/extras';
import { kitchen } from './listings/kitchen';
import { laundry } from './listings/laundry';
import type { Category } from './listings/listing';
import { cleaning, living } from './listings/living';
import { smallAppliances } from './listings/small';
import { sparePartsFor } from './listings/spareParts';
import { water } from './listings/water';

/** The shop's categories as shoppers see them, in their order. */
export const DEPARTMENTS = [cooling, laundry, air, living, water, kitchen, cleaning, smallAppliances];

/** A thousand goods that only show to those who search for "配件". */
export const SPARE_PARTS = sparePartsFor(DEPARTMENTS.flatMap(({ categories }) => categories));

export const ALL_CATEGORIES: Category[] = [
  ...[...DEPARTMENTS, extras].flatMap(({ categories }) => categories),
  SPARE_PARTS,
];

export const itemIdOf = (category: Category, index: number) => category.id * 100 + index + 1;
