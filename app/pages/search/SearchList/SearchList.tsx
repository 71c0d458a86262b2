import { DoubleItem } from 'app/components/item/card/DoubleItem';
import { ItemGridSkeleton } from 'app/components/item/card/ItemGridSkeleton';
import { SingleItem } from 'app/components/item/card/SingleItem';
import type { ItemParams } from 'app/components/item/card/toItemParams';
import { toPairs } from 'app/components/item/card/toPairs';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { ListFooter } from 'app/components/list/ListFooter';
import { PagedRows } from 'app/components/list/PagedRows';
import type { RowListRef } from 'app/components/list/RowList';
import { BackButton } from 'app/components/screen/BackButton';
import { SearchInput } from 'app/components/search/SearchInput';
import { SearchPopup, type SearchScope } from 'app/components/search/SearchPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ItemCard } from 'app/domain/item';
import nothingFound from 'app/images/empty/search-empty.png';
import { type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { FilterDrawer } from './FilterDrawer';
import { noFilters } from './query';
import { SearchBanner } from './SearchBanner';
import { SortBar } from './SortBar';
import { useSearchResults } from './useSearchResults';

export interface Params {
  /** Search words. */
  q?: string;
  /** ID of a category that users can browse ("front category"). */
  fcid?: Id;
  /** IDs of brands, joined by "_". */
  bids?: Id;
  pids?: Id;
  /** Name of the promotions in `pids`. If set, it replaces the bar for sorting and filtering. */
  name?: string;
}

/** How many screen heights before the end of the list the next page loads, so that users needn't wait for it. */
const SCREENS_AHEAD = 2;

/** Search results for words, a category, brands or promotions. */
export default function SearchList({ navigation, params }: ScreenProps<Params>) {
  const { query, search, attributes, pager, state, list } = useSearchResults(params);
  const [open, setOpen] = useState<'search' | 'filter'>();
  const close = () => setOpen(undefined);
  const { isGrid, toggle } = useGrid(list);
  const advert = useAdvert(state.rows.length === 0);

  const rows = useMemo(
    () => (isGrid ? toPairs(state.rows) : state.rows.map((card) => [card])),
    [isGrid, state.rows],
  );
  const startSearch = (scope: SearchScope) => {
    const newQuery = { ...noFilters, q: '', ...scope };
    // Update the route params as well, so that a reload in the browser repeats this search.
    navigation.setParams({ ...newQuery, name: undefined });
    return search({ ...newQuery, sort: undefined });
  };
  const goItemDetail = useCallback((item: ItemParams) => navigation.navigate('Item', item), [navigation]);
  const renderRow = useCallback(
    (cards: ItemCard[]) =>
      isGrid ? (
        <DoubleItem rowData={cards} goItemDetail={goItemDetail} />
      ) : (
        <SingleItem rowData={cards[0]} goItemDetail={goItemDetail} />
      ),
    [isGrid, goItemDetail],
  );

  return (
    <View style={styles.screen}>
      <SearchInput
        isText
        wrapStyle={styles.header}
        left={<BackButton onPress={navigation.goBack} />}
        right={
          <TouchableOpacity
            hitSlop={space.md}
            onPress={toggle}
            accessibilityLabel={isGrid ? '列表显示' : '大图显示'}
          >
            <Iconfont type={isGrid ? 'ic-arrange-v' : 'ic-arrange-h'} size={20} color={colors.ink} />
          </TouchableOpacity>
        }
        inputProps={{
          text: query.q,
          textStyle: query.q ? styles.words : undefined,
          onPress: () => setOpen('search'),
        }}
      />
      {params.name && query.pids ? (
        <View style={styles.caption}>
          <Text style={styles.captionText}>{params.name}</Text>
        </View>
      ) : (
        <SortBar sort={query.sort} onSort={(sort) => search({ sort })} onFilter={() => setOpen('filter')} />
      )}
      <PagedRows
        listRef={list}
        rows={rows}
        state={state}
        pager={pager}
        refresh={pager.reload}
        pullable={false}
        hasBackToTop
        onEndReachedThreshold={SCREENS_AHEAD}
        renderRow={renderRow}
        canRecycleRows
        renderHeader={() => (state.rows.length > 0 && advert ? <SearchBanner detail={advert} /> : null)}
        skeleton={<ItemGridSkeleton />}
        emptyImg={nothingFound}
        emptyText="无法搜索到该商品"
        paginationAllLoadedView={() => <ListFooter noMore />}
      />
      <FilterDrawer
        visible={open === 'filter'}
        query={query}
        attributes={attributes}
        onClose={(changes) => {
          close();
          if (changes) void search(changes);
        }}
      />
      <SearchPopup
        visible={open === 'search'}
        popUpHide={close}
        serachValue={query.q}
        searchHandle={startSearch}
      />
    </View>
  );
}

/** Switches between grid and list, and scrolls so that the same items stay visible. */
function useGrid(list: RefObject<RowListRef | null>) {
  const [isGrid, setGrid] = useState(true);
  const firstRow = useRef(0);
  const toggle = () => {
    const row = list.current?.getFirstVisibleRow() ?? 0;
    firstRow.current = isGrid ? 2 * row : Math.floor(row / 2);
    setGrid(!isGrid);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the row to scroll to depends on the layout
  useEffect(() => {
    if (firstRow.current > 0) list.current?.scrollToRow(firstRow.current);
  }, [isGrid, list]);
  return { isGrid, toggle };
}

/**
 * Returns the banner above the results. If it loads after them, it waits for the next search, to avoid a layout shift.
 */
function useAdvert(hasNoResults: boolean): string | undefined {
  const dispatch = useDispatch();
  useEffect(() => {
    void dispatch({ type: 'search/getRecommandAds' });
  }, [dispatch]);
  const { detail } = useAppState(({ search }) => search.resAds);
  const shown = useRef(detail);
  if (hasNoResults) shown.current = detail;
  return shown.current;
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  header: { height: 45, flexShrink: 0, paddingRight: space.md, backgroundColor: colors.white },
  words: { color: colors.ink },
  caption: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    backgroundColor: colors.redPale,
  },
  captionText: { ...font.small, color: colors.red },
});
