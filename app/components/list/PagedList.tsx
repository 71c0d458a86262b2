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
   * Reloads the first page and scrolls to the top. The rows stay until the new ones arrive, unlike those of a
   * `ListView`. With `onlyIfEmpty`, does nothing if there are rows. Resolves to false if the page failed to load.
   */
  refresh: (onlyIfEmpty?: boolean) => Promise<boolean>;
  /**
   * Refetches all loaded rows in the background, and keeps the scroll position. Loads `extraPages` more (by default 1),
   * because new rows may have moved the current ones down.
   */
  refreshInPlace: (extraPages?: number) => Promise<boolean>;
  isEmpty: () => boolean;
  /** Removes a row, for example after the server has deleted it. */
  remove: (row: Row) => void;
}

export interface PagedListProps<Row> extends Pick<RowListProps<Row>, 'numColumns' | 'onEndReachedThreshold'> {
  onFetch: (page: { reload: boolean; pageNo: number; pageSize?: number }) => Promise<Partial<Paging<Row>>>;
  pageSize?: number;
  renderItem: (row: { item: Row; index: number }) => ReactNode;
  /**
   * Returns a key that is unique across all pages. If a row moves to the next page before that is loaded, it isn't
   * added twice.
   */
  keyExtractor?: (row: Row) => string | number;
  /** Shown instead of the loaded rows. Use it if the screen changes the rows. */
  data?: readonly Row[];
  /**
   * Renders content above the list, which doesn't scroll with it. `isEmpty` is undefined until the first page has
   * loaded.
   */
  renderAbove?: (isEmpty?: boolean) => ReactNode;
  /** Replaces the default empty state. */
  ListEmpty?: ReactElement;
  emptyIcon?: SvgType;
  emptyText?: string;
  /** Replaces the spinner and the text below the last row. */
  ListFooter?: ReactElement;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** When to refetch the rows in the background. By default never. */
  refetchOn?: RefetchOn;
  ref?: Ref<PagedListRef<Row>>;
}

/** A paged list that keeps its rows during a reload. It ends when it has as many rows as the server's `total`. */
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
      if (!page) throw new Error('onFetch returned no page');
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
    // Ignore the response of a reload that is still running, because it may be older than this call.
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
