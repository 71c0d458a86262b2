/** One page of a list. */
export interface Paging<Row> {
  data: Row[];
  /** How many rows all pages hold. */
  total: number;
  empty: boolean;
}

export interface PageQuery {
  pageNo?: number;
  pageSize?: number;
}
