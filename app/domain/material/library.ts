import type { MaterialChannel, MaterialItem } from '../material';
import type { User } from '../person';
import { isEmployee } from '../person/roles';

/** Returns the user's material library, or undefined for customers, who have none. */
export function getMaterialChannel({ extra = {} }: Pick<User, 'extra'>): MaterialChannel | undefined {
  if (extra.o2oShopId) return '0';
  return isEmployee(extra) ? '1' : undefined;
}

/** Image of the material in lists; undefined if it has none. */
export const getCoverImage = ({ mainImage, listArrayMainImage = [] }: MaterialItem) =>
  mainImage || listArrayMainImage[0]?.value;
