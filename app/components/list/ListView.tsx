import type { RefetchOn } from 'app/core/loading/useRefetchOn';
import type { Ref } from 'react';
import { PagedRows, type PagedRowsLook } from './PagedRows';
import type { PageAnswer } from './pager';
import { type ListViewRef, useListHandle, usePager } from './usePager';

export const PAGE_SIZE = 10;

export interface PageArguments {
  pageNo: number;
  pageSize: number;
}

export interface ListViewProps<Row> extends PagedRowsLook<Row> {
  /**
   * Fetches a page and hands it to `done`, or answers it as a promise. `fetchNext` asks for the following page at once.
   * A promise that rejects is a page that failed: the list says so and offers to ask again.
   */
  onFetch: (
    page: PageArguments,
    done: (answer?: PageAnswer<Row>, fetchNext?: boolean) => void,
    options: { oldRows?: readonly Row[] },
  ) => Promise<PageAnswer<Row>> | Promise<void> | void;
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
  ...look
}: ListViewProps<Row>) {
  const { pager, state } = usePager<Row>({
    ask: (request, pager) =>
      new Promise<void>((resolve, reject) => {
        let isAnswered = false;
        const done = (answer?: PageAnswer<Row>, fetchNext = false) => {
          isAnswered = true;
          pager.answered(request, answer, { fetchNext });
          resolve();
        };
        const options = request.kind === 'reload' ? {} : { oldRows: data ?? pager.getState().rows };
        const answer = onFetch(
          { pageNo: request.pageNo, pageSize: pageSize * (request.pages ?? 1) },
          done,
          options,
        );
        answer?.then((page) => {
          if (page !== undefined) done(page as PageAnswer<Row>);
          else if (!isAnswered) reject(new Error('No page came'));
        }, reject);
      }),
    isLast: ({ page, total }) => page * pageSize >= total,
    pageSize,
    keyOf: look.keyExtractor,
  });
  const list = useListHandle(ref, pager, pager.restart, refetchOn);
  return (
    <PagedRows
      {...look}
      rows={data ?? state.rows}
      state={state}
      pager={pager}
      listRef={list}
      refresh={pager.restart}
    />
  );
}
