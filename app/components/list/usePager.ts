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

/** Creates the pager of a list, and re-renders the list when the pager's state changes. */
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
  /**
   * Removes all rows and loads the first page. A `ModelListView` keeps its rows until the new ones arrive. Resolves to
   * false if the request failed.
   */
  refresh: () => Promise<boolean>;
  /** Refetches all loaded rows in the background, and keeps the scroll position. */
  refreshInPlace: () => Promise<boolean>;
  /** Removes a row, for example after the server has deleted it. */
  remove: (row: Row) => void;
}

/** Loads the first page when the list mounts, and provides the methods of the list's `ref`. */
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

/** Calls the list's `refresh` when `subject` changes, for example the selected filter. */
export function useRefreshOnChange(list: RefObject<Pick<ListViewRef, 'refresh'> | null>, subject: unknown) {
  const loaded = useRef(subject);
  useEffect(() => {
    if (loaded.current === subject) return;
    loaded.current = subject;
    void list.current?.refresh();
  }, [list, subject]);
}
