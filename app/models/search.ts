import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import { getStore } from 'app/core/storage/deviceStore';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { Article } from 'app/domain/article';
import type {
  FavouriteCategory,
  SearchAdvert,
  SearchLabel,
  SearchQuery,
  SearchResult,
  SearchSuggestion,
} from 'app/domain/search';
import { getHomeDetails } from 'app/services/article';
import * as service from 'app/services/search';
import { getAppConfig } from 'app/services/system';

export interface SearchState {
  resAds: SearchAdvert;
  hotSearchLabel: SearchLabel[];
  historySearch: SearchLabel[];
  /** Suggestions for the text in the search box. */
  homeSearch: SearchSuggestion[];
  isGetHomeSearch: boolean;
  categoryFavour: FavouriteCategory[];
  /** Articles listed in a setting, see `search/getCustomArticles`. */
  articleList: Article[];
}

export interface SearchActions {
  'search/success': Action<{ payload: Partial<SearchState> }>;
  /** Loads a page of search results. */
  'search/getSearchResult': Action<{ payload: { param: SearchQuery } }, SearchResult>;
  'search/getRecommandAds': Action;
  'search/getHotSearchLabel': Action;
  'search/getHistorySearch': Action;
  'search/clearHistorySearch': Action;
  /** Shows that suggestions are loading. Dispatch this on the first keystroke, because the request is debounced. */
  'search/setGetHomeSearch': Action<{ payload: { status: boolean } }>;
  'search/getHomeSearchResult': Action<{ payload: { keyword: string } }>;
  'search/clearHomeSearchResult': Action;
  'search/getCategoryFavour': Action<{ payload: { ids: string } }>;
  /** Loads the articles listed in the remote setting with this key. */
  'search/getCustomArticles': Action<{ payload: string }>;
}

const store = (payload: Partial<SearchState>) => put({ type: 'search/success', payload });
const deviceId = () => getStore('quorvil-deviceId');

export const search = createModel({
  namespace: 'search',
  state: {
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
    *getSearchResult({ payload: { param } }) {
      const clientId = yield* call(deviceId);
      return yield* call(service.getSearchResult, { ...param, clientId });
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
        const homeSearch = (yield* call(service.getHomeSearchResult, payload)) ?? [];
        yield* store({ homeSearch, isGetHomeSearch: false });
      } catch (failure) {
        // Not in a finally block: that also runs when a newer request cancels this one.
        yield* store({ isGetHomeSearch: false });
        throw failure;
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
  keepOnAccountChange: ['resAds', 'hotSearchLabel', 'categoryFavour', 'articleList'],
});
