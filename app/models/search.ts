import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import { getStore } from 'app/core/storage/store';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { newestRun } from 'app/core/store/newestRun';
import { type Article, getHomeDetails } from 'app/services/article';
import * as service from 'app/services/search';
import { getAppConfig } from 'app/services/system';

export interface SearchState {
  search: service.SearchResult;
  /** The word and category that the facets of `search` belong to. */
  searched?: Pick<service.SearchQuery, 'q' | 'fcid'>;
  resAds: service.SearchAdvert;
  hotSearchLabel: service.SearchLabel[];
  historySearch: service.SearchLabel[];
  /** Suggestions for the text being typed. */
  homeSearch: service.SearchSuggestion[];
  isGetHomeSearch: boolean;
  categoryFavour: service.FavouriteCategory[];
  /** The articles that the operators' setting names. */
  articleList: Article[];
}

export interface SearchActions {
  'search/success': Action<{ payload: Partial<SearchState> }>;
  'search/getSearchResult': Action<
    { payload: { param?: service.SearchQuery; oldList?: service.ItemCard[] } },
    service.SearchResult
  >;
  'search/getRecommandAds': Action;
  'search/getHotSearchLabel': Action;
  'search/getHistorySearch': Action;
  'search/clearHistorySearch': Action;
  /** Tells that suggestions are on their way, as soon as something is typed. */
  'search/setGetHomeSearch': Action<{ payload: { status: boolean } }>;
  'search/getHomeSearchResult': Action<{ payload: { keyword: string } }>;
  'search/clearHomeSearchResult': Action;
  'search/getCategoryFavour': Action<{ payload: { ids: string } }>;
  /** Loads the articles that the setting with this key names. */
  'search/getCustomArticles': Action<{ payload: string }>;
}

const store = (payload: Partial<SearchState>) => put({ type: 'search/success', payload });
const deviceId = () => getStore('quorvil-deviceId');

export const search = createModel({
  namespace: 'search',
  state: {
    search: { entities: { data: [], total: 0, empty: true }, brands: [], backCategories: [], attributes: [] },
    resAds: {},
    hotSearchLabel: [],
    historySearch: [],
    homeSearch: [],
    isGetHomeSearch: false,
    categoryFavour: [],
    articleList: [],
  },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    /** One page; its rows follow those of `oldList`. The facets stay those of a search's first answer. */
    *getSearchResult({ payload: { param = {}, oldList = [] } }) {
      const isNewest = newestRun('search/getSearchResult');
      const clientId = yield* call(deviceId);
      const answer = yield* call(service.getSearchResult, { ...param, clientId });
      const { search: shown, searched } = yield* select((state) => state.search);
      const { q, fcid } = param;
      const isNew = searched?.q !== q || searched?.fcid !== fcid;
      const entities = { ...answer.entities, data: [...oldList, ...answer.entities.data] };
      const result = { ...(isNew ? answer : shown), entities };
      if (isNewest()) yield* store({ search: result, searched: { q, fcid } });
      return result;
    },
    *getRecommandAds() {
      const advert = yield* call(service.getRecommandAds);
      yield* store({ resAds: advert?.status === 1 ? advert : {} });
    },
    *getHotSearchLabel() {
      yield* store({ hotSearchLabel: (yield* call(service.getHotSearchLabel)) ?? [] });
    },
    *getHistorySearch() {
      const clientId = yield* call(deviceId);
      yield* store({ historySearch: (yield* call(service.getHistorySearch, { clientId })) ?? [] });
    },
    *clearHistorySearch() {
      const clientId = yield* call(deviceId);
      if (yield* call(service.clearHistorySearch, { clientId })) yield* store({ historySearch: [] });
    },
    *setGetHomeSearch({ payload: { status } }) {
      yield* store({ isGetHomeSearch: status });
    },
    *getHomeSearchResult({ payload }) {
      yield* store({ isGetHomeSearch: true });
      try {
        yield* store({ homeSearch: (yield* call(service.getHomeSearchResult, payload)) ?? [] });
      } finally {
        yield* store({ isGetHomeSearch: false });
      }
    },
    *clearHomeSearchResult() {
      yield* store({ homeSearch: [] });
    },
    *getCategoryFavour({ payload: { ids } }) {
      yield* store({ categoryFavour: yield* call(service.getCategoryFavour, ids) });
    },
    *getCustomArticles({ payload: key }) {
      const settings = yield* call(getAppConfig, [key]);
      const { ids } = parseJson<{ ids?: Id | Id[] }>(settings[key]?.value, {});
      yield* store({ articleList: ids?.toString() ? yield* call(getHomeDetails, ids) : [] });
    },
  },
  latest: ['getHomeSearchResult'],
});
