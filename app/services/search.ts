import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type {
  FavouriteCategory,
  SearchAdvert,
  SearchLabel,
  SearchQuery,
  SearchResult,
  SearchSuggestion,
} from 'app/domain/search';

export async function getSearchResult(query: SearchQuery = {}): Promise<SearchResult> {
  const response = await httpClient
    .get<Partial<SearchResult> | undefined>(url`/api/search`)
    .query({ pageSize: 10, pageNo: 1, ...query })
    .body();
  return {
    brands: [],
    backCategories: [],
    attributes: [],
    ...response,
    entities: { data: [], total: 0, empty: true, ...response?.entities },
  };
}

export const getHotSearchLabel = () =>
  httpClient.get<SearchLabel[] | undefined>(url`/api/quorvel/hot-search`).list();

export const getHistorySearch = (query: { clientId: string }) =>
  httpClient.get<SearchLabel[] | undefined>(url`/api/search/history/item`).query(query).list();

/** Resolves to whether the search history was deleted. */
export const clearHistorySearch = (query: { clientId: string }) =>
  httpClient.delete(url`/api/search/history/item/all`).query(query).succeeded();

export const getHomeSearchResult = (query: { keyword: string }) =>
  httpClient.get<SearchSuggestion[] | undefined>(url`/api/quorvel/search/item/suggest`).query(query).list();

export const getRecommandAds = () =>
  httpClient.get<SearchAdvert | undefined>(url`/api/quorvel/advertisement`).body();

/** Loads categories by ID, and leaves out those that no longer exist. */
export async function getCategoryFavour(ids: string) {
  const found = await httpClient
    .get<Partial<FavouriteCategory>[] | undefined>(url`/api/quorvel/category/with/empty/childrenTree`)
    .query({ ids })
    .list();
  return found.filter((row): row is FavouriteCategory => Boolean(row.current?.name));
}
