import { type Id, sameId } from 'app/core/id';
import { put, select, take } from 'app/core/store/effects';
import type { RootState } from '..';
import type { ItemEntry } from './entry';

/** Returns the state of an open item, or undefined if no screen shows it. */
export const getCurrentItem = ({ item }: RootState, itemId: Id): ItemEntry | undefined =>
  item.itemStack.find((entry) => sameId(entry.itemId, itemId));

export const selectItemEntry = (itemId: Id) => select((state) => getCurrentItem(state, itemId));

export type ItemFields = Partial<Omit<ItemEntry, 'key' | 'itemId'>>;

export const storeItem = (itemId: Id, fields: ItemFields) =>
  put({ type: 'item/success', payload: { itemId, ...fields } });

export const selectRegionId = () => select(({ shop }) => shop.regionId);

/** Waits until the delivery region is known, because it may still change while the app starts. */
export function* waitForRegion() {
  while (!(yield* select(({ shop }) => shop.initialize))) yield* take('shop/success');
  return yield* selectRegionId();
}
