import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { useKeyboardScrolling } from 'app/components/kit/useKeyboardScrolling';
import { PullView, type RefreshTitles } from 'app/components/pullToRefresh/PullView';
import { usePullToRefresh } from 'app/components/pullToRefresh/usePullToRefresh';
import { createStyles } from 'app/components/style/createStyles';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { BackToTop } from './BackToTop';
import { createRowKeys } from './createRowKeys';
import { useListEnd } from './useListEnd';

export interface RowListRef {
  scrollTo: (options: { y: number; animated?: boolean }) => void;
  /** Returns the index of the first visible row. */
  getFirstVisibleRow: () => number;
  /** Scrolls to a row without an animation. */
  scrollToRow: (index: number) => void;
  /**
   * Keeps the visible rows in place when rows are added above them, until `scrollTo` is called. Has no effect at the
   * top of the list, so that the user sees new rows there.
   */
  keepScrollPosition: () => void;
}

type ListSettings<Row> = Pick<
  FlashListProps<Row>,
  | 'horizontal'
  | 'numColumns'
  | 'onViewableItemsChanged'
  | 'viewabilityConfig'
  | 'ItemSeparatorComponent'
  | 'initialScrollIndex'
>;

export interface RowListProps<Row> extends ListSettings<Row> {
  rows: readonly Row[];
  renderRow: (row: Row, index: number) => ReactNode;
  /** Set this if the rows have no local state. Their views can then be reused for other rows. By default false. */
  canRecycleRows?: boolean;
  /** By default the row's `id`, or else its index. */
  keyExtractor?: (row: Row, index: number) => string | number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Shown if there are no rows. */
  empty?: ReactElement | null;
  /** How close to the end `onEndReached` is called, in multiples of the list's visible height. By default 0.5. */
  onEndReachedThreshold?: number;
  /** Called when the user gets close to the end, possibly several times. */
  onEndReached?: () => void;
  /** Called each time the user scrolls to the very end. */
  onScrolledToEnd?: () => void;
  /** Adds pull-to-refresh. The spinner is shown until the promise settles. */
  onRefresh?: () => Promise<unknown>;
  refreshTitles?: RefreshTitles;
  /** Shows a button that returns to the top, once the user has scrolled further than the height of the window. */
  hasBackToTop?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<RowListRef>;
}

interface RenderedRowProps<Row> {
  renderRow: (row: Row, index: number) => ReactNode;
  row: Row;
  index: number;
}

/** A component of its own, so that the `ErrorBoundary` around it catches errors in `renderRow`. */
const RenderedRow = <Row,>({ renderRow, row, index }: RenderedRowProps<Row>) => renderRow(row, index);

/**
 * A virtualized list (FlashList): it renders only the rows near the visible area. The paged lists in this folder use
 * it.
 */
export function RowList<Row>({
  rows,
  renderRow,
  canRecycleRows = false,
  keyExtractor,
  header,
  footer,
  empty,
  onEndReachedThreshold,
  onEndReached,
  onScrolledToEnd,
  onRefresh,
  refreshTitles,
  hasBackToTop = false,
  style,
  ref,
  ...settings
}: RowListProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  const listRef = useKeyboardScrolling(list);
  const [isKeepingPosition, setKeepingPosition] = useState(false);
  const shouldKeepPosition = useRef(false);
  const keepPositionIf = (isScrolled: boolean) => {
    // Discard the stored row positions, which are outdated. Otherwise FlashList would use them for its first
    // correction, and the list would jump.
    if (isScrolled && !isKeepingPosition) list.current?.prepareForLayoutAnimationRender();
    setKeepingPosition(isScrolled);
  };
  const scrollTo: RowListRef['scrollTo'] = ({ y, animated }) => {
    shouldKeepPosition.current = false;
    setKeepingPosition(false);
    list.current?.scrollToOffset({ offset: y, animated });
  };
  useImperativeHandle(ref, () => ({
    scrollTo,
    getFirstVisibleRow: () => Math.max(list.current?.getFirstVisibleIndex() ?? 0, 0),
    scrollToRow: (index) => void list.current?.scrollToIndex({ index, animated: false }),
    // At the top, let new rows move the others down, so that the user sees them.
    keepScrollPosition() {
      shouldKeepPosition.current = true;
      keepPositionIf((list.current?.getAbsoluteLastScrollOffset() ?? 0) > 0);
    },
  }));
  const { height: windowHeight } = useWindowDimensions();
  const [isFarDown, setFarDown] = useState(false);
  const control = usePullToRefresh(onRefresh ?? (async () => {}));
  const listEnd = useListEnd({
    threshold: onEndReachedThreshold,
    horizontal: settings.horizontal ?? false,
    onEndReached,
    onScrolledToEnd,
  });
  const keys = useMemo(() => createRowKeys(rows, keyExtractor), [rows, keyExtractor]);
  const latestKeys = useRef(keys);
  latestKeys.current = keys;
  const renderItem = useCallback(
    ({ item, index }: { item: Row; index: number }) => (
      // Key by row, so that a recycled cell doesn't keep the previous row's state, such as typed text.
      <ErrorBoundary
        key={canRecycleRows ? undefined : latestKeys.current[index]}
        name="List row"
        resetKey={item}
      >
        <RenderedRow renderRow={renderRow} row={item} index={index} />
      </ErrorBoundary>
    ),
    [renderRow, canRecycleRows],
  );

  const content = (
    <FlashList
      ref={listRef}
      data={rows}
      renderItem={renderItem}
      keyExtractor={(_, index) => keys[index]}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={empty}
      onLayout={listEnd.onLayout}
      onContentSizeChange={listEnd.onContentSizeChange}
      onEndReached={listEnd.onEndReached}
      onScroll={(event) => {
        control.onScroll(event);
        listEnd.onScroll(event);
        if (shouldKeepPosition.current) keepPositionIf(event.nativeEvent.contentOffset.y > 0);
        if (hasBackToTop) setFarDown(event.nativeEvent.contentOffset.y > windowHeight);
      }}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={{ disabled: !isKeepingPosition }}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      bounces={false}
      overScrollMode="never"
      {...settings}
    />
  );
  const backToTopButton = (
    <BackToTop visible={isFarDown} backToTop={() => scrollTo({ y: 0, animated: true })} />
  );
  if (!onRefresh) {
    return (
      <View style={[styles.area, style]}>
        {content}
        {backToTopButton}
      </View>
    );
  }
  return (
    <PullView control={control} style={style} {...refreshTitles}>
      {content}
      {backToTopButton}
    </PullView>
  );
}

const styles = createStyles({
  area: { flex: 1 },
  content: { flexGrow: 1 },
});
