import type { Namespace } from 'app/core/store/action';
import { useAppState } from 'app/core/store/hooks';
import type { Ref } from 'react';
import { PAGE_SIZE, type PageParams } from './ListView';
import { PagedRows, type PagedRowsOptions } from './PagedRows';
import type { PageResult } from './pager';
import { type ListViewRef, useListHandle, usePager } from './usePager';

/** A list as a model holds it; whatever else stands there is left alone. */
export interface ModelList<Row> {
  data?: readonly Row[];
  total?: number;
}

/** Gives what the model is to hold once it has fetched a page. */
export type MergePage<Row> = <Held extends ModelList<Row>>(
  response: PageResult<Row>,
  modelList: Held,
) => Held;

export interface ModelListViewProps<Row> extends PagedRowsOptions<Row> {
  /** Where the state holds the list: namespace and field. */
  modelPath: `${Namespace}.${string}`;
  /**
   * Dispatches the model's action with `tideData` and answers the dispatch. The effect fetches the page, calls
   * `tideData` with it and with what the state holds, and stores the result there.
   */
  onFetch: (page: PageParams, tideData: MergePage<Row>) => Promise<unknown>;
  pageSize?: number;
  ref?: Ref<Omit<ListViewRef, 'remove'>>;
}

/** A paged list whose rows live in a model, where the screen can change them and find them again. */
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
      if (!isMerged) throw new Error(`The model of ${modelPath} fetched no page`);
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
