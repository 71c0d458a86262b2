/** One page of a list: `total` counts the rows of all pages. */
export interface Paging<Row> {
  data: Row[];
  total: number;
  empty: boolean;
}

export interface PageQuery {
  pageNo?: number;
  pageSize?: number;
}
