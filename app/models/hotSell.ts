import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ItemCard } from 'app/domain/item';
import { getSearchResult } from 'app/services/search';

export interface HotSellState {
  /** Best-selling items by search term. */
  itemCategoryMap: Record<string, ItemCard[]>;
}

export interface HotSellActions {
  'hotSell/getSearchResult': Action<{ q: string }>;
  'hotSell/updateItemMap': Action<{ payload: { q: string; hotList: ItemCard[] } }>;
}

const BY_SALES = '0_0_2_0_0';

export const hotSell = createModel({
  namespace: 'hotSell',
  state: { itemCategoryMap: {} },
  reducers: {
    updateItemMap: (state, { payload: { q, hotList } }) => ({
      ...state,
      itemCategoryMap: { ...state.itemCategoryMap, [q]: hotList },
    }),
  },
  effects: {
    *getSearchResult({ q }) {
      const query = { q, pageNo: 1, pageSize: 10, sort: BY_SALES };
      const { entities } = yield* call(getSearchResult, query);
      // Don't store empty results, so that the search term is requested again next time.
      if (!entities?.data?.length) return;
      yield* put({ type: 'hotSell/updateItemMap', payload: { q, hotList: entities.data } });
    },
  },
  keepOnAccountChange: 'all',
});
