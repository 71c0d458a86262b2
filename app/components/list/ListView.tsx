import type { RefetchOn } from 'app/core/loading/useRefetchOn';
import type { Ref } from 'react';
import { PagedRows, type PagedRowsOptions } from './PagedRows';
import type { PageResult } from './pager';
import { type ListViewRef, useListHandle, usePager } from './usePager';

export const PAGE_SIZE = 10;

export interface PageParams {
  pageNo: number;
  pageSize: number;
}

export interface ListViewProps<Row> extends PagedRowsOptions<Row> {
  /**
   * Fetches a page and hands it to `done`, or answers it as a promise. `fetchNext` asks for the following page at once.
   * A promise that rejects is a page that failed: the list says so and offers to ask again.
   */
  onFetch: (
    page: PageParams,
    done: (response?: PageResult<Row>, fetchNext?: boolean) => void,
    options: { oldRows?: readonly Row[] },
  ) => Promise<PageResult<Row>> | Promise<void> | void;
  pageSize?: number;
  /** Rows to show in place of the fetched ones. */
  data?: readonly Row[];
  /** When to load the rows again in the background. */
  refetchOn?: RefetchOn;
  ref?: Ref<ListViewRef<Row>>;
}

/** The app's paged list: it loads page after page as the end comes near and reloads when it is pulled down. */
export function ListView<Row>({
  onFetch,
  pageSize = PAGE_SIZE,
  data,
  refetchOn,
  ref,
  ...listProps
}: ListViewProps<Row>) {
  const { pager, state } = usePager<Row>({
    fetchPage: (request, pager) =>
      new Promise<void>((resolve, reject) => {
        let isAnswered = false;
        const done = (response?: PageResult<Row>, fetchNext = false) => {
          isAnswered = true;
          pager.receivePage(request, response, { fetchNext });
          resolve();
        };
        const options = request.kind === 'reload' ? {} : { oldRows: data ?? pager.getState().rows };
        const response = onFetch(
          { pageNo: request.pageNo, pageSize: pageSize * (request.pages ?? 1) },
          done,
          options,
        );
        response?.then((page) => {
          if (page !== undefined) done(page as PageResult<Row>);
          else if (!isAnswered) reject(new Error('No page came'));
        }, reject);
      }),
    isLast: ({ page, total }) => page * pageSize >= total,
    pageSize,
    keyExtractor: listProps.keyExtractor,
  });
  const list = useListHandle(ref, pager, pager.restart, refetchOn);
  return (
    <PagedRows
      {...listProps}
      rows={data ?? state.rows}
      state={state}
      pager={pager}
      listRef={list}
      refresh={pager.restart}
    />
  );
}
