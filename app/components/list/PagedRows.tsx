import { Button } from 'app/components/kit/Button';
import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import type { ImageSource } from 'app/components/kit/Image';
import type { SvgType } from 'app/components/kit/Svg';
import { LoadFailure } from 'app/components/LoadFailure';
import type { PullTitles } from 'app/components/pullToRefresh/PullView';
import { type ReactElement, type ReactNode, type Ref, useMemo, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { EmptyState } from './EmptyState';
import { EndLine, FailedRow, WaitingRow } from './PageFooter';
import type { Pager, PagerState } from './pager';
import { RowList, type RowListProps, type RowListRef } from './RowList';

/** How a paged list looks, whatever its rows come from. */
export interface PagedRowsLook<Row>
  extends PullTitles,
    Pick<
      RowListProps<Row>,
      'isPlain' | 'horizontal' | 'numColumns' | 'onEndReachedThreshold' | 'hasBackToTop'
    > {
  renderRow: (row: Row, index: number) => ReactNode;
  /** What a row is known by: one that comes again, as after it has moved to another page, is held already. */
  keyExtractor?: (row: Row) => string | number;
  renderHeader?: () => ReactElement | null;
  /** The list to draw in place of the loaded rows, as with headings among them. */
  handleData?: (rows: readonly Row[]) => readonly Row[];
  /** Further pages are loaded at the end of the list. */
  loadMore?: boolean;
  /** Pulling the list down from its top reloads it. */
  pullable?: boolean;
  style?: StyleProp<ViewStyle>;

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
  paginationWaitingView?: () => ReactElement | null;
  /** Shown under the last row, also when everything came in one page. */
  paginationAllLoadedView?: () => ReactElement | null;
  allLoadedText?: string;
}

interface PagedRowsProps<Row> extends PagedRowsLook<Row> {
  rows: readonly Row[];
  state: Pick<PagerState<Row>, 'page' | 'status' | 'refreshing' | 'failure'>;
  pager: Pick<Pager<unknown>, 'next' | 'retry'>;
  listRef?: Ref<RowListRef>;
  /** Answers whether the first page came. */
  refresh: () => Promise<boolean>;
}

/** The rows of a paged list with what stands above, below and in place of them. */
export function PagedRows<Row>(props: PagedRowsProps<Row>) {
  const { rows, state, pager, listRef, refresh, loadMore = true, pullable = true } = props;
  const { renderRow, keyExtractor, renderHeader, handleData, style } = props;
  const drawn = useMemo(() => (handleData ? handleData(rows) : rows), [handleData, rows]);
  const [isPulled, setIsPulled] = useState(false);
  const pull = async () => {
    setIsPulled(true);
    const isLoaded = await refresh();
    setIsPulled(false);
    if (!isLoaded) throw new Error('The list could not be reloaded');
  };
  return (
    <RowList
      ref={listRef}
      rows={drawn}
      renderRow={renderRow}
      isPlain={props.isPlain}
      keyOf={keyExtractor}
      header={renderHeader?.()}
      footer={drawn.length > 0 ? <Footer {...props} /> : null}
      empty={isPulled && !isKnownEmpty(state) ? null : <InPlaceOfRows {...props} />}
      onNearEnd={loadMore ? pager.next : undefined}
      onEnd={state.status === 'failed' ? pager.retry : undefined}
      onPull={pullable && !props.horizontal ? pull : undefined}
      pullTitles={props}
      horizontal={props.horizontal}
      numColumns={props.numColumns}
      onEndReachedThreshold={props.onEndReachedThreshold}
      hasBackToTop={props.hasBackToTop}
      style={style}
    />
  );
}

/** Nothing was there, which holds until another answer comes. */
const isKnownEmpty = ({ status }: Pick<PagerState<unknown>, 'status'>) => status === 'allLoaded';

function Footer<Row>({ state, pager, loadMore = true, ...look }: PagedRowsProps<Row>) {
  if (state.status === 'loading') return look.paginationWaitingView?.() ?? <WaitingRow {...look} />;
  if (state.status === 'failed') return <FailedRow onRetry={pager.retry} />;
  if (state.status !== 'allLoaded') return null;
  if (look.paginationAllLoadedView) return look.paginationAllLoadedView();
  return loadMore && state.page > 1 ? <EndLine>{look.allLoadedText}</EndLine> : null;
}

function InPlaceOfRows<Row>({ state, pager, ...look }: PagedRowsProps<Row>) {
  if (state.status === 'failed') return <LoadFailure failure={state.failure} onRetry={pager.retry} />;
  if (['firstLoad', 'loading'].includes(state.status) || (state.refreshing && !isKnownEmpty(state)))
    return <DelayedSpinner />;
  if (look.renderEmpty) return look.renderEmpty();
  const { emptyText = '暂无数据', emptyBtn, emptyChild } = look;
  return (
    <EmptyState
      text={emptyText}
      icon={look.emptyIconType}
      image={look.emptyImg}
      imageStyle={look.emptyImgStyle}
      textStyle={look.customStyles?.defaultViewTitle}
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
