import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import type { RootState } from 'app/models';
import { getCurrentItem } from 'app/models/item';
import { createItemEntry, type ItemEntry } from 'app/models/item/entry';
import { createContext, useCallback, useContext } from 'react';
import { useStore } from 'react-redux';

/** ID of the item that `useItem` reads from the store. */
export const ItemIdContext = createContext<Id>('');

const emptyEntry = createItemEntry('', '');

/** Selects data of the item on this screen. The component renders again only when the selected value changes. */
export function useItem<Value>(read: (entry: ItemEntry) => Value): Value {
  const itemId = useContext(ItemIdContext);
  return useAppState((state) => read(getCurrentItem(state, itemId) ?? emptyEntry));
}

/** Returns a function that reads the latest data of the item. Use it in event handlers, and `useItem` for rendering. */
export function useGetItem(): () => ItemEntry {
  const itemId = useContext(ItemIdContext);
  const store = useStore<RootState>();
  return useCallback(() => getCurrentItem(store.getState(), itemId) ?? emptyEntry, [store, itemId]);
}
