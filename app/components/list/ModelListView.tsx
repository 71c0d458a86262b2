import type { Namespace } from 'app/core/store/action';
import { useAppState } from 'app/core/store/hooks';
import type { Ref } from 'react';
import { PAGE_SIZE, type PageParams } from './ListView';
import { PagedRows, type PagedRowsOptions } from './PagedRows';
import type { PageResult } from './pager';
import { type ListViewRef, useListHandle, usePager } from './usePager';

/** The part of a model's state that contains the list. Its other fields are left unchanged. */
export interface ModelList<Row> {
  data?: readonly Row[];
  total?: number;
}

/** Returns the new state of the list: the current one, with the rows of a loaded page. */
export type MergePage<Row> = <List extends ModelList<Row>>(
  response: PageResult<Row>,
  modelList: List,
) => List;

export interface ModelListViewProps<Row> extends PagedRowsOptions<Row> {
  /** Where the list is in the Redux state, such as `seller.orders`. */
  modelPath: `${Namespace}.${string}`;
  /**
   * Dispatches an action that contains `tideData`, and returns the promise of `dispatch`. The effect loads the page,
   * calls `tideData(page, list)` with the current state of the list, and stores the result.
   */
  onFetch: (page: PageParams, tideData: MergePage<Row>) => Promise<unknown>;
  pageSize?: number;
  ref?: Ref<Omit<ListViewRef, 'remove'>>;
}

/** A paged list whose rows are in a model, so that other screens can read and change them. */
export function ModelListView<Row>({
  modelPath,
  onFetch,
  pageSize = PAGE_SIZE,
  ref,
  ...listProps
}: ModelListViewProps<Row>) {
  const modelList = useAppState((state) => getModelList<Row>(state, modelPath));
  const { pager, state } = usePager<Row>({
    fetchPage: async (request, pager) => {
      let isMerged = false;
      const tideData: MergePage<Row> = (response, current) => {
        isMerged = true;
        if (!pager.receivePage(request, response, { previousRows: current.data })) return current;
        const { rows, total } = pager.getState();
        return { ...current, data: rows, total };
      };
      await onFetch({ pageNo: request.pageNo, pageSize: pageSize * (request.pages ?? 1) }, tideData);
      if (!isMerged) throw new Error(`The effect that loads ${modelPath} didn't call tideData`);
    },
    isLast: ({ page, total }) => page * pageSize >= total,
    pageSize,
    keyExtractor: listProps.keyExtractor,
  });
  const list = useListHandle(ref, pager, pager.reload);
  const rows = modelList?.data ?? [];
  return (
    <PagedRows {...listProps} rows={rows} state={state} pager={pager} listRef={list} refresh={pager.reload} />
  );
}

const getModelList = <Row,>(state: object, path: string) =>
  path
    .split('.')
    .reduce<unknown>((value, name) => (value as Record<string, unknown> | undefined)?.[name], state) as
    | ModelList<Row>
    | undefined;
