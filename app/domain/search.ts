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
  /** The items found. The other fields are filters for them. */
  entities: Paging<ItemCard>;
  brands: Facet[];
  backCategories: Facet[];
  attributes: { group: string; nameAndCounts: Facet[] }[];
}

/** Search text and filters. Lists are joined by "_". */
export interface SearchQuery {
  q?: string;
  /** ID of the category. */
  fcid?: Id;
  /** Brand IDs. */
  bids?: Id;
  pids?: Id;
  /** Only items that can be delivered to this region. */
  regionIds?: Id;
  sort?: string;
  attrs?: string;
  /** "1": only items in stock. */
  stock_f?: string;
  /** Category IDs from the search facets. */
  bcids?: string;
  /** Lowest (`p_f`) and highest (`p_t`) price. */
  p_f?: Fen;
  p_t?: Fen;
  pageNo?: number;
  pageSize?: number;
  clientId?: string;
  shopId?: Id;
}

export interface SearchSuggestion {
  suggest: string;
  /** 1: searches for `suggest`. Other values: opens the item `jumpId`. */
  jumpType: number;
  jumpId?: number;
}

/** A popular search term or an entry of the search history. */
export type SearchLabel = string | { name: string; highLight?: boolean };

export interface SearchAdvert {
  /** 1: the advertisement is visible. */
  status?: number;
  detail?: string;
}

export interface FavouriteCategory {
  current: { id: number; name: string };
}
