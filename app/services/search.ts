import type { Fen } from 'app/core/format/money';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Paging } from './catalogRecords';

/** The product card of search results and goods lists. */
export interface ItemCard {
  id: number;
  name: string;
  mainImage: string;
  lowPrice: Fen;
  highPrice: Fen;
  /** Given, it stands in place of the range. */
  price?: Fen;
  saleQuantity?: number;
  /** 0: sold out. */
  saleStatus?: number;
  tag?: { name: string; bgColor?: string; fontColor?: string };
  promotionTypes?: number[];
  promotionTags?: {
    promotionType: number;
    tagDesc: string;
    promotionInfo?: { status?: number; channel?: number | string };
  }[];
  warmTag?: { promotionType: number; tagDesc: string };
}

export interface Facet {
  id?: Id;
  name: string;
  key?: string;
  count?: number;
}

export interface SearchResult {
  entities: Paging<ItemCard>;
  brands: Facet[];
  backCategories: Facet[];
  attributes: { group: string; nameAndCounts: Facet[] }[];
}

export interface SearchQuery {
  q?: string;
  /** Front category. */
  fcid?: Id;
  pageNo?: number;
  pageSize?: number;
  clientId?: string;
  [filter: string]: string | number | boolean | undefined;
}

export interface SearchSuggestion {
  suggest: string;
  /** 1 searches for the text; anything else opens the item `jumpId`. */
  jumpType: number;
  jumpId?: number;
}

/** Hot words and the history come as texts or as records. */
export type SearchLabel = string | { name: string };

export interface SearchAdvert {
  /** 1: shown. */
  status?: number;
  detail?: string;
}

export interface FavourCategory {
  id: Id;
  name: string;
  logo?: string;
  children?: FavourCategory[];
}

export const getSearchResult = async (query: SearchQuery = {}) =>
  (await httpClient.get<SearchResult>(url`/api/search`).query({ pageSize: 10, pageNo: 1, ...query })).body;

export const getHotSearchLabel = async () =>
  (await httpClient.get<SearchLabel[]>(url`/api/quorvel/hot-search`)).body;

export const getHistorySearch = async (query: { clientId: string }) =>
  (await httpClient.get<SearchLabel[]>(url`/api/search/history/item`).query(query)).body;

export const clearHistorySearch = async (query: { clientId: string }) =>
  Boolean((await httpClient.delete(url`/api/search/history/item/all`).query(query)).body);

export const getHomeSearchResult = async (query: { keyword: string }) =>
  (await httpClient.get<SearchSuggestion[]>(url`/api/quorvel/search/item/suggest`).query(query)).body;

export const getRecommandAds = async () =>
  (await httpClient.get<SearchAdvert | undefined>(url`/api/quorvel/advertisement`)).body;

export const getCategoryFavour = async (ids: string) =>
  (await httpClient.get<FavourCategory[]>(url`/api/quorvel/category/with/empty/childrenTree`).query({ ids }))
    .body;

export const getCustomConfig = async (keys: string) =>
  (await httpClient.get<Record<string, { value?: string }>>(url`/api/app/config`).query({ keys })).body;
