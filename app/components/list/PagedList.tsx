import type { SvgType } from 'app/components/kit/Svg';
import { colors } from 'app/components/style/theme';
import { type RefetchOn, useRefetchOn } from 'app/core/loading/useRefetchOn';
import type { Paging } from 'app/domain/paging';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { coalesceRuns } from './coalesceRuns';
import { PAGE_SIZE } from './ListView';
import { PagedListEmpty } from './PagedListEmpty';
import { PagedRows } from './PagedRows';
import { EndOfList } from './PageFooter';
import type { RowListProps, RowListRef } from './RowList';
import { usePager } from './usePager';

export interface PagedListRef<Row> {
  /**
   * Reloads the first page and scrolls to the top. The rows stay until the new ones arrive, unlike those of a `ListView`.
   * With `onlyIfEmpty`, does nothing if there are rows. Resolves to false if the page failed to load.
   */
  refresh: (onlyIfEmpty?: boolean) => Promise<boolean>;
  /** Reloads the rows where they stand, and `more` pages (1) in case new rows have moved them down. */
  refreshInPlace: (extraPages?: number) => Promise<boolean>;
  isEmpty: () => boolean;
  /** Takes a row out at once, as after the server has deleted it. */
  remove: (row: Row) => void;
}

export interface PagedListProps<Row> extends Pick<RowListProps<Row>, 'numColumns' | 'onEndReachedThreshold'> {
  onFetch: (page: { reload: boolean; pageNo: number; pageSize?: number }) => Promise<Partial<Paging<Row>>>;
  pageSize?: number;
  renderItem: (row: { item: Row; index: number }) => ReactNode;
  /** What a row is known by: one that comes again, as after it has moved to another page, is held already. */
  keyExtractor?: (row: Row) => string | number;
  /** Rows to show in place of the fetched ones. */
  data?: readonly Row[];
  /** Stands above the list; whether that holds rows is unknown until the first page is there. */
  renderAbove?: (isEmpty?: boolean) => ReactNode;
  /** Shown in place of the built-in empty view. */
  ListEmpty?: ReactElement;
  emptyIcon?: SvgType;
  emptyText?: string;
  /** Shown under the rows in place of the built-in footer. */
  ListFooter?: ReactElement;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** When to load the rows again in the background. */
  refetchOn?: RefetchOn;
  ref?: Ref<PagedListRef<Row>>;
}

/** A paged list whose old rows stay until a reload is answered, and that ends when it holds as many rows as there are. */
export function PagedList<Row>({
  onFetch,
  pageSize,
  renderItem,
  data,
  ListEmpty,
  emptyIcon,
  emptyText,
  ListFooter,
  renderAbove,
  backgroundColor = colors.background,
  style,
  refetchOn,
  ref,
  ...listProps
}: PagedListProps<Row>) {
  const { pager, state } = usePager<Row>({
    fetchPage: async (request, pager) => {
      const { kind, pageNo, pages } = request;
      const size = pages ? pages * (pageSize ?? PAGE_SIZE) : pageSize;
      const page = await onFetch({ reload: kind !== 'next', pageNo, pageSize: size });
      if (!page) throw new Error('No page came');
      pager.receivePage(request, page);
    },
    isLast: ({ rows, total }) => rows.length >= total,
    pageSize: pageSize ?? PAGE_SIZE,
    keyExtractor: listProps.keyExtractor,
  });
  const [reload] = useState(() => coalesceRuns(pager.reload));
  useEffect(() => {
    void reload.start();
  }, [reload]);
  const refresh = async (onlyIfEmpty = false) => {
    if (onlyIfEmpty) return pager.getState().rows.length > 0 || (reload.running() ?? reload.start());
    // What a reload still on its way brings is older than this wish for another.
    if (reload.running()) pager.stop();
    return reload.start();
  };
  const list = useRef<RowListRef>(null);
  const refreshInPlace = (extraPages?: number) => {
    list.current?.keepScrollPosition();
    return pager.refreshInPlace(extraPages);
  };
  useRefetchOn(refetchOn, refreshInPlace);
  useImperativeHandle(ref, () => ({
    refresh(onlyIfEmpty) {
      if (!onlyIfEmpty) list.current?.scrollTo({ y: 0 });
      return refresh(onlyIfEmpty);
    },
    refreshInPlace,
    isEmpty: () => pager.getState().rows.length === 0,
    remove: pager.remove,
  }));

  const renderRow = useCallback((item: Row, index: number) => renderItem({ item, index }), [renderItem]);
  const rows = data ?? state.rows;
  const isOnePage = !pageSize || rows.length <= pageSize;
  return (
    <>
      {renderAbove?.(state.page > 0 ? rows.length === 0 : undefined)}
      <PagedRows
        {...listProps}
        renderRow={renderRow}
        renderEmpty={() => ListEmpty ?? <PagedListEmpty emptyIcon={emptyIcon} emptyText={emptyText} />}
        paginationWaitingView={ListFooter && (() => ListFooter)}
        paginationAllLoadedView={() => ListFooter ?? (isOnePage ? null : <EndOfList>没有更多了</EndOfList>)}
        rows={rows}
        state={state}
        pager={pager}
        listRef={list}
        refresh={refresh}
        style={[{ backgroundColor }, style]}
      />
    </>
  );
}
