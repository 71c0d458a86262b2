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
   * Loads a page. Return a promise for it, or pass it to `done`. If the promise rejects, the list shows an error with a
   * retry button.
   *
   * If you pass `true` as `fetchNext`, the next page is loaded immediately. `oldRows` contains the rows loaded so far,
   * but is undefined for a reload.
   */
  onFetch: (
    page: PageParams,
    done: (response?: PageResult<Row>, fetchNext?: boolean) => void,
    options: { oldRows?: readonly Row[] },
  ) => Promise<PageResult<Row>> | Promise<void> | void;
  /** By default 10. */
  pageSize?: number;
  /** Shown instead of the loaded rows. Use it if the screen changes the rows. */
  data?: readonly Row[];
  /** When to refetch the rows in the background. By default never. */
  refetchOn?: RefetchOn;
  ref?: Ref<ListViewRef<Row>>;
}

/**
 * A list that loads the next page when the user scrolls down, with pull-to-refresh. A reload removes the rows first; a
 * `PagedList` keeps them until the new ones arrive.
 */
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
        let hasResponded = false;
        const done = (response?: PageResult<Row>, fetchNext = false) => {
          hasResponded = true;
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
          else if (!hasResponded) reject(new Error('onFetch returned no page and never called `done`'));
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
