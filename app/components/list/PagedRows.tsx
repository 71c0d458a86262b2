import { LoadError } from 'app/components/errors/LoadError';
import { Button } from 'app/components/kit/Button';
import type { ImageSource } from 'app/components/kit/Image';
import type { SvgType } from 'app/components/kit/Svg';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import type { RefreshTitles } from 'app/components/pullToRefresh/PullView';
import { type ReactElement, type ReactNode, type Ref, useMemo, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { EmptyState } from './EmptyState';
import { EndOfList, LoadErrorRow, LoadingRow } from './PageFooter';
import type { Pager, PagerState } from './pager';
import { RowList, type RowListProps, type RowListRef } from './RowList';

/** The props that all paged lists have in common. */
export interface PagedRowsOptions<Row>
  extends RefreshTitles,
    Pick<
      RowListProps<Row>,
      'canRecycleRows' | 'horizontal' | 'numColumns' | 'onEndReachedThreshold' | 'hasBackToTop'
    > {
  renderRow: (row: Row, index: number) => ReactNode;
  /**
   * Returns a key that is unique across all pages. If a row moves to the next page before that is loaded, it isn't
   * added twice.
   */
  keyExtractor?: (row: Row) => string | number;
  renderHeader?: () => ReactElement | null;
  /** Changes the rows before they are shown, for example to insert headings. */
  handleData?: (rows: readonly Row[]) => readonly Row[];
  /** Loads the next page when the user scrolls down. By default true. */
  loadMore?: boolean;
  /** Adds pull-to-refresh. By default true. */
  pullable?: boolean;
  style?: StyleProp<ViewStyle>;

  /** Shown instead of the spinner while the first page loads. */
  skeleton?: ReactElement;
  /** Replaces the default empty state, which the props below describe. */
  renderEmpty?: () => ReactElement | null;
  emptyText?: string;
  emptyImg?: ImageSource;
  emptyImgStyle?: StyleProp<ViewStyle>;
  emptyIconType?: SvgType;
  emptyBtn?: { text?: string; onPress: () => unknown };
  emptyChild?: ReactNode;
  customStyles?: { defaultViewTitle?: StyleProp<TextStyle> };

  spinnerColor?: string;
  waitingSpinnerText?: string;
  /** Shown below the rows while the next page is loading. By default a spinner. */
  paginationWaitingView?: () => ReactElement | null;
  /** Shown below the last row, even if there is only one page. By default "没有更多啦", if there are several. */
  paginationAllLoadedView?: () => ReactElement | null;
  allLoadedText?: string;
}

interface PagedRowsProps<Row> extends PagedRowsOptions<Row> {
  rows: readonly Row[];
  state: Pick<PagerState<Row>, 'page' | 'status' | 'refreshing' | 'error'>;
  pager: Pick<Pager<unknown>, 'next' | 'retry'>;
  listRef?: Ref<RowListRef>;
  /** Reloads the first page. Resolves to whether that succeeded. */
  refresh: () => Promise<boolean>;
}

/** Renders a paged list: the rows, or a placeholder, an empty state or an error instead of them, and the footer. */
export function PagedRows<Row>(props: PagedRowsProps<Row>) {
  const { rows, state, pager, listRef, refresh, loadMore = true, pullable = true } = props;
  const { renderRow, keyExtractor, renderHeader, handleData, style } = props;
  const shownRows = useMemo(() => (handleData ? handleData(rows) : rows), [handleData, rows]);
  const [isPulled, setIsPulled] = useState(false);
  const refreshByPull = async () => {
    setIsPulled(true);
    const isLoaded = await refresh();
    setIsPulled(false);
    if (!isLoaded) throw new Error('The list could not be reloaded');
  };
  return (
    <RowList
      ref={listRef}
      rows={shownRows}
      renderRow={renderRow}
      canRecycleRows={props.canRecycleRows}
      keyExtractor={keyExtractor}
      header={renderHeader?.()}
      footer={shownRows.length > 0 ? <Footer {...props} /> : null}
      empty={isPulled && !hasLoadedAll(state) ? null : <ListPlaceholder {...props} />}
      onEndReached={loadMore ? pager.next : undefined}
      onScrolledToEnd={state.status === 'failed' ? pager.retry : undefined}
      onRefresh={pullable && !props.horizontal ? refreshByPull : undefined}
      refreshTitles={props}
      horizontal={props.horizontal}
      numColumns={props.numColumns}
      onEndReachedThreshold={props.onEndReachedThreshold}
      hasBackToTop={props.hasBackToTop}
      style={style}
    />
  );
}

/** Whether all pages have loaded. If there are no rows, the empty state then stays visible during a reload. */
const hasLoadedAll = ({ status }: Pick<PagerState<unknown>, 'status'>) => status === 'allLoaded';

function Footer<Row>({ state, pager, loadMore = true, ...options }: PagedRowsProps<Row>) {
  if (state.status === 'loading') return options.paginationWaitingView?.() ?? <LoadingRow {...options} />;
  if (state.status === 'failed') return <LoadErrorRow onRetry={pager.retry} />;
  if (state.status !== 'allLoaded') return null;
  if (options.paginationAllLoadedView) return options.paginationAllLoadedView();
  return loadMore && state.page > 1 ? <EndOfList>{options.allLoadedText}</EndOfList> : null;
}

function ListPlaceholder<Row>({ state, pager, ...options }: PagedRowsProps<Row>) {
  if (state.status === 'failed') return <LoadError error={state.error} onRetry={pager.retry} />;
  if (['firstLoad', 'loading'].includes(state.status) || (state.refreshing && !hasLoadedAll(state)))
    return <DelayedSpinner skeleton={options.skeleton} />;
  if (options.renderEmpty) return options.renderEmpty();
  const { emptyText = '暂无数据', emptyBtn, emptyChild } = options;
  return (
    <EmptyState
      text={emptyText}
      icon={options.emptyIconType}
      image={options.emptyImg}
      imageStyle={options.emptyImgStyle}
      textStyle={options.customStyles?.defaultViewTitle}
    >
      {emptyBtn && (
        <Button type="ghost" size="middleSmall" onClick={emptyBtn.onPress}>
          {emptyBtn.text ?? '到处逛逛'}
        </Button>
      )}
      {emptyChild}
    </EmptyState>
  );
}
