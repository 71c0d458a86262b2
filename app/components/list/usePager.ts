import { type RefetchOn, useRefetchOn } from 'app/core/loading/useRefetchOn';
import {
  type Ref,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { createPager, type PageRequest, type Pager, type PagerOptions } from './pager';
import type { RowListRef } from './RowList';

interface UsePagerOptions<Row> extends Omit<PagerOptions<Row>, 'fetchPage'> {
  fetchPage: (request: PageRequest, pager: Pager<Row>) => Promise<unknown>;
}

/** The pager of a list on screen. */
export function usePager<Row>(options: UsePagerOptions<Row>) {
  const latest = useRef(options);
  latest.current = options;
  const [pager] = useState((): Pager<Row> => {
    const newPager: Pager<Row> = createPager<Row>({
      fetchPage: (request) => latest.current.fetchPage(request, newPager),
      isLast: (loaded) => latest.current.isLast(loaded),
      pageSize: options.pageSize,
      keyExtractor: options.keyExtractor,
    });
    return newPager;
  });
  useEffect(() => pager.stop, [pager]);
  const state = useSyncExternalStore(pager.subscribe, pager.getState, pager.getState);
  return { pager, state };
}

export interface ListViewRef<Row = unknown> extends Pick<RowListRef, 'scrollTo'> {
  /** Empties the list and loads the first page again; a `ModelListView` keeps its rows. Resolves to false if that failed. */
  refresh: () => Promise<boolean>;
  /** Loads the rows anew where they stand: the old ones stay in sight until then. */
  refreshInPlace: () => Promise<boolean>;
  /** Takes a row out at once, as after the server has deleted it. */
  remove: (row: Row) => void;
}

/** Asks for the first page once the list is shown, and is what a screen can do with the list it holds. */
export function useListHandle<Row>(
  ref: Ref<Omit<ListViewRef<Row>, 'remove'>> | undefined,
  pager: Pager<Row>,
  refresh: Pager<Row>['reload'],
  refetchOn?: RefetchOn,
) {
  const list = useRef<RowListRef>(null);
  useEffect(() => {
    void pager.load();
  }, [pager]);
  const refreshInPlace = () => {
    list.current?.keepScrollPosition();
    return pager.refreshInPlace();
  };
  useRefetchOn(refetchOn, refreshInPlace);
  useImperativeHandle(ref, () => ({
    refresh() {
      list.current?.scrollTo({ y: 0 });
      return refresh();
    },
    refreshInPlace,
    remove: pager.remove,
    scrollTo: (options) => list.current?.scrollTo(options),
  }));
  return list;
}

/** Starts the list over whenever it is about something else than before. */
export function useRefreshOnChange(list: RefObject<Pick<ListViewRef, 'refresh'> | null>, subject: unknown) {
  const loaded = useRef(subject);
  useEffect(() => {
    if (loaded.current === subject) return;
    loaded.current = subject;
    void list.current?.refresh();
  }, [list, subject]);
}
