import type { Paging } from 'app/domain/paging';
import { PAGE_SIZE, type PageParams } from './ListView';

/**
 * Loads rows from an endpoint whose pages always have ten rows. `refreshInPlace` needs several pages at once, so this
 * requests them one after the other.
 */
export async function fetchPages<Row>(
  { pageNo, pageSize }: PageParams,
  fetchPage: (pageNo: number) => Promise<Paging<Row>>,
): Promise<Paging<Row>> {
  const page = await fetchPage(pageNo);
  const end = Math.min((pageNo - 1) * PAGE_SIZE + pageSize, page.total);
  const data = [...page.data];
  for (let next = pageNo + 1; (next - 1) * PAGE_SIZE < end; next += 1) {
    data.push(...(await fetchPage(next)).data);
  }
  return { ...page, data };
}
