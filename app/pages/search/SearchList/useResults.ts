import type { RowListRef } from 'app/components/list/RowList';
import { usePager } from 'app/components/list/usePager';
import { type Id, sameId } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { SearchState } from 'app/models/search';
import type { ItemCard } from 'app/records/item';
import type { SearchQuery } from 'app/records/search';
import { useEffect, useRef, useState } from 'react';
import type { Params } from './SearchList';

const PAGE_SIZE = 20;

const queryOf = ({ q = '', fcid, bids, pids }: Params, regionIds: Id): SearchQuery => ({
  q,
  fcid,
  bids,
  pids,
  regionIds,
});

/** What a screen searches for, and what it has found: its own, whatever other screens search for meanwhile. */
export function useResults(params: Params) {
  const dispatch = useDispatch();
  const regionId = useAppState(({ shop }) => shop.regionId);
  const [query, setQuery] = useState(() => queryOf(params, regionId));
  const newestQuery = useRef(query);
  const [found, setFound] = useState<Pick<SearchState, 'search' | 'searched'>>();
  const list = useRef<RowListRef>(null);

  const { pager, state } = usePager<ItemCard>({
    async ask(request, pager) {
      const param = { ...newestQuery.current, pageNo: request.pageNo, pageSize: PAGE_SIZE };
      const oldList = request.pageNo === 1 ? [] : [...pager.getState().rows];
      // An answer goes on from the result in the store, which may be another screen's by now.
      if (found) void dispatch({ type: 'search/success', payload: found });
      const search = await dispatch({ type: 'search/getSearchResult', payload: { param, oldList } });
      if (pager.answered(request, search.entities, [])) {
        setFound({ search, searched: { q: param.q, fcid: param.fcid } });
      }
    },
    isLast: ({ page, total }) => page * PAGE_SIZE >= total,
  });

  const search = (changes: SearchQuery) => {
    newestQuery.current = { ...newestQuery.current, ...changes };
    setQuery(newestQuery.current);
    list.current?.scrollTo({ y: 0 });
    return pager.reload();
  };
  useEffect(() => {
    void pager.load();
  }, [pager]);
  // The region may change here, on another screen or while the app still starts.
  useEffect(() => {
    if (!sameId(regionId, newestQuery.current.regionIds)) void search({ regionIds: regionId });
  });

  return { query, search, attributes: found?.search.attributes ?? [], pager, state, list };
}
