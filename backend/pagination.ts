import { integer, optional } from './parseFields';

/**
 * The query parameters of paged lists, for `parseFields`. The page size is `pageSize` in most endpoints and `size` in
 * some.
 */
export const PAGE_FIELDS = {
  pageNo: optional(integer),
  pageSize: optional(integer),
  size: optional(integer),
};

export function paginate<T>(
  list: T[],
  { pageNo = 1, size = 10, pageSize = size }: { pageNo?: number; pageSize?: number; size?: number },
) {
  const data = list.slice((pageNo - 1) * pageSize, pageNo * pageSize);
  return { data, total: list.length, empty: data.length === 0 };
}
