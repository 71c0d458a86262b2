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

/** What to search for and in what; lists are keys joined by "_". */
export interface SearchQuery {
  q?: string;
  /** Front category. */
  fcid?: Id;
  bids?: Id;
  pids?: Id;
  /** The region to deliver to. */
  regionIds?: Id;
  sort?: string;
  attrs?: string;
  /** "1" leaves out what can't be delivered now. */
  stock_f?: string;
  bcids?: string;
  /** Bounds of the price. */
  p_f?: Fen;
  p_t?: Fen;
  pageNo?: number;
  pageSize?: number;
  clientId?: string;
  shopId?: Id;
}

export interface SearchSuggestion {
  suggest: string;
  /** 1 searches for the text; anything else opens the item `jumpId`. */
  jumpType: number;
  jumpId?: number;
}

/** Hot words and the history come as texts or as records. */
export type SearchLabel = string | { name: string; highLight?: boolean };

export interface SearchAdvert {
  /** 1: shown. */
  status?: number;
  detail?: string;
}

export interface FavouriteCategory {
  current: { id: number; name: string };
}

export async function getSearchResult(query: SearchQuery = {}): Promise<SearchResult> {
  const answer = await httpClient
    .get<Partial<SearchResult> | undefined>(url`/api/search`)
    .query({ pageSize: 10, pageNo: 1, ...query })
    .body();
  return {
    brands: [],
    backCategories: [],
    attributes: [],
    ...answer,
    entities: { data: [], total: 0, empty: true, ...answer?.entities },
  };
}

export const getHotSearchLabel = () =>
  httpClient.get<SearchLabel[] | undefined>(url`/api/quorvel/hot-search`).list();

export const getHistorySearch = (query: { clientId: string }) =>
  httpClient.get<SearchLabel[] | undefined>(url`/api/search/history/item`).query(query).list();

/** Answers whether it is cleared. */
export const clearHistorySearch = async (query: { clientId: string }) =>
  Boolean(await httpClient.delete(url`/api/search/history/item/all`).query(query).body());

export const getHomeSearchResult = (query: { keyword: string }) =>
  httpClient.get<SearchSuggestion[] | undefined>(url`/api/quorvel/search/item/suggest`).query(query).list();

export const getRecommandAds = () =>
  httpClient.get<SearchAdvert | undefined>(url`/api/quorvel/advertisement`).body();

export const getCategoryFavour = (ids: string) =>
  httpClient
    .get<FavouriteCategory[] | undefined>(url`/api/quorvel/category/with/empty/childrenTree`)
    .query({ ids })
    .list();
