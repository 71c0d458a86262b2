import type { Id } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import type { RootState } from 'app/models';
import { getCurrentItem } from 'app/models/item';
import { createItemEntry, type ItemEntry } from 'app/models/item/entry';
import { createContext, useCallback, useContext } from 'react';
import { useStore } from 'react-redux';

/** The id of the item that the parts around a component show. */
export const ItemIdContext = createContext<Id>('');

const emptyEntry = createItemEntry('', '');

/** What a part reads of its item; it draws again only when that changes. */
export function useItem<Value>(read: (entry: ItemEntry) => Value): Value {
  const itemId = useContext(ItemIdContext);
  return useAppState((state) => read(getCurrentItem(state, itemId) ?? emptyEntry));
}

/** For what is done with the item and not drawn: reads it as it is by then. */
export function useGetItem(): () => ItemEntry {
  const itemId = useContext(ItemIdContext);
  const store = useStore<RootState>();
  return useCallback(() => getCurrentItem(store.getState(), itemId) ?? emptyEntry, [store, itemId]);
}
