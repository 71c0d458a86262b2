import type { MaterialChannel, MaterialItem } from '../material';
import type { User } from '../person';
import { isEmployee } from '../person/roles';

/** Nothing for those who have no library. */
export function getMaterialChannel({ extra = {} }: Pick<User, 'extra'>): MaterialChannel | undefined {
  if (extra.o2oShopId) return '0';
  return isEmployee(extra) ? '1' : undefined;
}

/** The picture that stands for the material. */
export const getCoverImage = ({ mainImage, listArrayMainImage = [] }: MaterialItem) =>
  mainImage || listArrayMainImage[0]?.value;
