import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ItemCard } from './item';
import type { Paging } from './paging';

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
