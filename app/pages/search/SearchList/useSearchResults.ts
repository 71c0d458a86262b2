import type { RowListRef } from 'app/components/list/RowList';
import { usePager } from 'app/components/list/usePager';
import { type Id, sameId } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ItemCard } from 'app/domain/item';
import type { SearchQuery, SearchResult } from 'app/domain/search';
import { useEffect, useRef, useState } from 'react';
import type { Params } from './SearchList';

const PAGE_SIZE = 20;

const toQuery = ({ q = '', fcid, bids, pids }: Params, regionIds: Id): SearchQuery => ({
  q,
  fcid,
  bids,
  pids,
  regionIds,
});

/**
 * The filter options for a search. They come from its first response, so that selecting an option doesn't remove the
 * others.
 */
interface Filters extends Pick<SearchQuery, 'q' | 'fcid'>, Pick<SearchResult, 'attributes'> {}

/** Runs the searches of a result screen. Returns the current query, its results and the available filters. */
export function useSearchResults(params: Params) {
  const dispatch = useDispatch();
  const regionId = useAppState(({ shop }) => shop.regionId);
  const [query, setQuery] = useState(() => toQuery(params, regionId));
  const newestQuery = useRef(query);
  const [filters, setFilters] = useState<Filters>();
  const list = useRef<RowListRef>(null);

  const { pager, state } = usePager<ItemCard>({
    async fetchPage(request, pager) {
      const param = { ...newestQuery.current, pageNo: request.pageNo, pageSize: PAGE_SIZE };
      const { entities, attributes } = await dispatch({
        type: 'search/getSearchResult',
        payload: { param },
      });
      if (!pager.receivePage(request, entities)) return;
      const { q, fcid } = param;
      setFilters((shown) => (shown?.q === q && shown?.fcid === fcid ? shown : { q, fcid, attributes }));
    },
    isLast: ({ page, total }) => page * PAGE_SIZE >= total,
    pageSize: PAGE_SIZE,
    keyExtractor: ({ id }) => id,
  });

  const search = (changes: SearchQuery) => {
    newestQuery.current = { ...newestQuery.current, ...changes };
    setQuery(newestQuery.current);
    list.current?.scrollTo({ y: 0 });
    return pager.replace();
  };
  useEffect(() => {
    void pager.load();
  }, [pager]);
  // Search again if the region has changed: in the filter drawer, on another screen, or while the app was starting.
  useEffect(() => {
    if (!sameId(regionId, newestQuery.current.regionIds)) void search({ regionIds: regionId });
  });

  return { query, search, attributes: filters?.attributes ?? [], pager, state, list };
}
