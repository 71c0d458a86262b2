/** A page of a list. `total` is the number of rows on all pages. */
export interface Paging<Row> {
  data: Row[];
  total: number;
  empty: boolean;
}

export interface PageQuery {
  pageNo?: number;
  pageSize?: number;
}
