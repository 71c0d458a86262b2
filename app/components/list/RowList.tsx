import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { ErrorBoundary } from 'app/components/ErrorBoundary';
import { type PullTitles, PullView } from 'app/components/pullToRefresh/PullView';
import { usePull } from 'app/components/pullToRefresh/usePull';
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
import { BackToTop } from '../BackToTop';
import { rowKeys } from './rowKeys';
import { useListEnd } from './useListEnd';

export interface RowListRef {
  scrollTo: (place: { y: number; animated?: boolean }) => void;
  /** Which row is the first in sight. */
  firstRow: () => number;
  /** Puts a row at the top. */
  scrollToRow: (index: number) => void;
  /** What is in sight stays where it is, whatever comes above it; until `scrollTo`, and never at the top. */
  keepPlace: () => void;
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
  isPlain?: boolean;
  keyOf?: (row: Row, index: number) => string | number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Takes the room of the rows when there are none. */
  empty?: ReactElement | null;
  /** How near the end counts as near, in visible lengths. */
  onEndReachedThreshold?: number;
  onNearEnd?: () => void;
  onEnd?: () => void;
  /** Makes the list one that can be pulled; answers once the reload is over. */
  onPull?: () => Promise<unknown>;
  pullTitles?: PullTitles;
  /** Offers the way back to the top after more than a window's height. */
  hasBackToTop?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<RowListRef>;
}

interface DrawnRowProps<Row> {
  draw: (row: Row, index: number) => ReactNode;
  row: Row;
  index: number;
}

/** Makes a row that can't be drawn cost nothing but itself. */
const DrawnRow = <Row,>({ draw, row, index }: DrawnRowProps<Row>) => draw(row, index);

/** The rows of every long list: only those near the window are drawn. */
export function RowList<Row>({
  rows,
  renderRow,
  isPlain = false,
  keyOf,
  header,
  footer,
  empty,
  onEndReachedThreshold,
  onNearEnd,
  onEnd,
  onPull,
  pullTitles,
  hasBackToTop = false,
  style,
  ref,
  ...settings
}: RowListProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  const [isKeeping, setKeeping] = useState(false);
  const mayKeep = useRef(false);
  const keepIf = (isScrolled: boolean) => {
    // FlashList's first correction would use row positions from when this was last on, and make the list jump.
    if (isScrolled && !isKeeping) list.current?.prepareForLayoutAnimationRender();
    setKeeping(isScrolled);
  };
  const scrollTo: RowListRef['scrollTo'] = ({ y, animated }) => {
    mayKeep.current = false;
    setKeeping(false);
    list.current?.scrollToOffset({ offset: y, animated });
  };
  useImperativeHandle(ref, () => ({
    scrollTo,
    firstRow: () => Math.max(list.current?.getFirstVisibleIndex() ?? 0, 0),
    scrollToRow: (index) => void list.current?.scrollToIndex({ index, animated: false }),
    // Who is at the top sees what is new there.
    keepPlace() {
      mayKeep.current = true;
      keepIf((list.current?.getAbsoluteLastScrollOffset() ?? 0) > 0);
    },
  }));
  const { height: windowHeight } = useWindowDimensions();
  const [isFarDown, setFarDown] = useState(false);
  const control = usePull(onPull ?? (async () => {}));
  const end = useListEnd({
    threshold: onEndReachedThreshold,
    horizontal: settings.horizontal ?? false,
    onNearEnd,
    onEnd,
  });
  const keys = useMemo(() => rowKeys(rows, keyOf), [rows, keyOf]);
  const newestKeys = useRef(keys);
  newestKeys.current = keys;
  const renderItem = useCallback(
    ({ item, index }: { item: Row; index: number }) => (
      // A row that is drawn in another's place starts anew: nothing typed or unfolded there wanders along.
      <ErrorBoundary key={isPlain ? undefined : newestKeys.current[index]} name="A row" subject={item}>
        <DrawnRow draw={renderRow} row={item} index={index} />
      </ErrorBoundary>
    ),
    [renderRow, isPlain],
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
      onLayout={end.onLayout}
      onContentSizeChange={end.onContentSizeChange}
      onEndReached={end.onEndReached}
      onScroll={(event) => {
        control.onScroll(event);
        end.onScroll(event);
        if (mayKeep.current) keepIf(event.nativeEvent.contentOffset.y > 0);
        if (hasBackToTop) setFarDown(event.nativeEvent.contentOffset.y > windowHeight);
      }}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={{ disabled: !isKeeping }}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      bounces={false}
      overScrollMode="never"
      {...settings}
    />
  );
  const toTop = <BackToTop visible={isFarDown} backToTop={() => scrollTo({ y: 0, animated: true })} />;
  if (!onPull) {
    return (
      <View style={[styles.area, style]}>
        {content}
        {toTop}
      </View>
    );
  }
  return (
    <PullView control={control} style={style} {...pullTitles}>
      {content}
      {toTop}
    </PullView>
  );
}

const styles = createStyles({
  area: { flex: 1 },
  content: { flexGrow: 1 },
});
