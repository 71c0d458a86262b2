import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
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
  /** Which row is the first in sight. */
  getFirstVisibleRow: () => number;
  /** Puts a row at the top. */
  scrollToRow: (index: number) => void;
  /** What is in sight stays where it is, whatever comes above it; until `scrollTo`, and never at the top. */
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
  /** The rows keep nothing of their own: one that comes into view takes over what is drawn of one that left. */
  canRecycleRows?: boolean;
  keyExtractor?: (row: Row, index: number) => string | number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Takes the room of the rows when there are none. */
  empty?: ReactElement | null;
  /** How near the end counts as near, in visible lengths. */
  onEndReachedThreshold?: number;
  onEndReached?: () => void;
  onScrolledToEnd?: () => void;
  /** Makes the list one that can be pulled; answers once the reload is over. */
  onRefresh?: () => Promise<unknown>;
  refreshTitles?: RefreshTitles;
  /** Offers the way back to the top after more than a window's height. */
  hasBackToTop?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<RowListRef>;
}

interface RenderedRowProps<Row> {
  renderRow: (row: Row, index: number) => ReactNode;
  row: Row;
  index: number;
}

/** Makes a row that can't be drawn cost nothing but itself. */
const RenderedRow = <Row,>({ renderRow, row, index }: RenderedRowProps<Row>) => renderRow(row, index);

/** The rows of every long list: only those near the window are drawn. */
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
  const [isKeepingPosition, setKeepingPosition] = useState(false);
  const shouldKeepPosition = useRef(false);
  const keepPositionIf = (isScrolled: boolean) => {
    // FlashList's first correction would use row positions from when this was last on, and make the list jump.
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
    // Who is at the top sees what is new there.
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
      // A row that is drawn in another's place starts anew: nothing typed or unfolded there wanders along.
      <ErrorBoundary
        key={canRecycleRows ? undefined : latestKeys.current[index]}
        name="A row"
        resetKey={item}
      >
        <RenderedRow renderRow={renderRow} row={item} index={index} />
      </ErrorBoundary>
    ),
    [renderRow, canRecycleRows],
  );

  const content = (
    <FlashList
      ref={list}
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
