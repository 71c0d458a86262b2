import { createStyles } from 'app/components/style/createStyles';
import { CustomTabBar, type CustomTabBarProps, type Tab } from 'app/components/tabs/CustomTabBar';
import { useLatestRun } from 'app/core/loading/useLatestRun';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ListEmpty } from './ListEmpty';
import { ListFooter } from './ListFooter';
import { ListView, type ListViewProps, PAGE_SIZE, type PageParams } from './ListView';
import type { PagedRowsOptions } from './PagedRows';
import type { PageResult } from './pager';
import { type ListViewRef, useRefreshOnChange } from './usePager';

export interface TabListState {
  currentTab: number;
  /** How many rows the current tab has on all pages; undefined until its first page has loaded. */
  total?: number;
}

type Query = PageParams & Record<string, unknown>;
type FetchData<Row> = (query: Query, state: TabListState) => Promise<PageResult<Row>>;

export interface ListTab<Row> extends Omit<Tab, 'title'> {
  text: ReactNode;
  fetchData?: FetchData<Row>;
  /** Query fields of this tab. They override all others. */
  params?: object;
}

type ListOptions<Row> = Omit<PagedRowsOptions<Row>, 'renderRow' | 'renderHeader' | 'renderEmpty' | 'style'> &
  Pick<ListViewProps<Row>, 'refetchOn'>;
type TabStyles = Pick<
  CustomTabBarProps<Tab>,
  'tabStyle' | 'textStyle' | 'activeTabStyle' | 'activeTextStyle'
>;

export interface TabListViewProps<Row> extends ListOptions<Row>, TabStyles {
  /** If omitted, there are no tabs, only the list. */
  tabList?: readonly ListTab<Row>[];
  /** Loads the pages of all tabs without their own `fetchData`, or of a list without tabs. */
  fetchData?: FetchData<Row>;
  /** Query fields of all tabs, including the page size. */
  params?: { pageSize?: number };
  /** Query fields of all tabs that override `params` and the page number. */
  querys?: object;
  initialTab?: number;
  onTabChange?: (index: number, tab: ListTab<Row>) => void;
  renderRow: (row: Row, index: number, state: TabListState) => ReactNode;
  renderHeader?: (state: TabListState) => ReactElement | null;
  /** Renders the empty state of a tab. By default "暂无数据" with a button that goes back. */
  renderTips?: (currentTab: number) => ReactElement;
  /** Shows "没有更多啦" below the last row. By default true. */
  isShowFooter?: boolean;
  /** Shows the number of rows after the name of the current tab. */
  showsTotal?: boolean;
  style?: StyleProp<ViewStyle>;
  tabBarStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ListViewRef<Row>>;
}

/** A paged list with tabs above it. Each tab has its own query. */
export function TabListView<Row>({
  tabList,
  fetchData,
  params,
  querys,
  initialTab = 0,
  onTabChange,
  renderRow,
  renderHeader,
  renderTips = () => <EmptyTab />,
  isShowFooter = true,
  showsTotal = false,
  style,
  tabBarStyle,
  tabStyle,
  textStyle,
  activeTabStyle,
  activeTextStyle,
  ref,
  ...listProps
}: TabListViewProps<Row>) {
  const list = useRef<ListViewRef<Row>>(null);
  const [state, setState] = useState<TabListState>({ currentTab: initialTab });
  const { currentTab, total } = state;
  const tab = tabList?.[currentTab];
  useImperativeHandle(ref, () => list.current as ListViewRef<Row>);
  useRefreshOnChange(list, currentTab);

  const startRun = useLatestRun();
  const onFetch = async (page: PageParams) => {
    const isNewest = startRun();
    const fetch = tab?.fetchData ?? fetchData;
    const response = await fetch?.({ ...params, ...page, ...querys, ...tab?.params }, state);
    const total = getTotal(response);
    // If the total is the same, keep the state object, so that the rows don't re-render.
    if (isNewest()) setState((now) => (now.total === total ? now : { ...now, total }));
    return response;
  };
  const changeTab = (nextTab: ListTab<Row>, index: number) => {
    onTabChange?.(index, nextTab);
    if (index !== currentTab) setState({ currentTab: index });
  };

  const renderTabRow = useCallback(
    (row: Row, index: number) => renderRow(row, index, state),
    [renderRow, state],
  );

  return (
    <View style={[styles.box, style]}>
      {tabList && (
        <CustomTabBar
          tabs={tabList.map((item, index) => ({
            ...item,
            title: showsTotal && index === currentTab ? withTotal(item.text, total) : item.text,
          }))}
          activeTab={currentTab}
          onTabClick={changeTab}
          style={tabBarStyle}
          {...{ tabStyle, textStyle, activeTabStyle, activeTextStyle }}
        />
      )}
      <ListView
        {...listProps}
        ref={list}
        pageSize={params?.pageSize ?? PAGE_SIZE}
        onFetch={onFetch}
        renderRow={renderTabRow}
        renderHeader={renderHeader && (() => renderHeader(state))}
        renderEmpty={() => renderTips(currentTab)}
        paginationAllLoadedView={
          isShowFooter ? () => <ListFooter noMore wrapStyle={styles.end} /> : undefined
        }
      />
    </View>
  );
}

const getTotal = (response: unknown) =>
  Array.isArray(response) ? response.length : ((response as { total?: number } | null)?.total ?? 0);

const withTotal = (text: ReactNode, total: number | undefined): ReactNode =>
  total === undefined ? text : [text, ` (${total})`];

function EmptyTab() {
  const navigation = useNavigation();
  return <ListEmpty onPress={navigation.goBack} />;
}

const styles = createStyles({
  box: { flex: 1 },
  end: { backgroundColor: 'transparent' },
});
