import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { AntdTableHead } from 'app/components/table/AntdTableHead';
import type { Column } from 'app/components/table/columns';
import { Children, type ReactNode, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { CustomTabBar, type Tab } from './CustomTabBar';
import { SwipePages } from './SwipePages';
import { TabPage } from './TabPage';

export interface TabsProps<Item extends Tab, Row> {
  tabs: readonly Item[];
  /** The key or index of the tab to show first. By default the first one. */
  initialPage?: string | number;
  /** Index of the active tab. Use it if the parent controls the tabs. */
  page?: number;
  /** Called when the user selects another tab. */
  onChange?: (tab: Item, index: number) => void;
  /** One page for each tab. A page is rendered when it is first opened. If omitted, there is only the tab bar. */
  children?: ReactNode;
  /** Lets the user swipe between the pages. */
  swipeable?: boolean;
  /** Makes tabs as wide as their titles. By default all tabs have the same width. */
  autoWidth?: boolean;
  activeTextColor?: string;
  textColor?: string;
  barStyle?: StyleProp<ViewStyle>;
  /** Shown between the tabs and the pages. */
  extraContent?: ReactNode;
  /** Column headings above the pages, if all pages are tables with the same columns. */
  columns?: readonly Column<Row>[];
}

/** Tabs with their pages. */
export function Tabs<Item extends Tab, Row = unknown>({
  tabs,
  initialPage = 0,
  page,
  onChange,
  children,
  swipeable = false,
  autoWidth,
  activeTextColor,
  textColor,
  barStyle,
  extraContent,
  columns,
}: TabsProps<Item, Row>) {
  const [selected, setSelected] = useState(() => findTabIndex(tabs, initialPage));
  const [position] = useState(() => new Animated.Value(selected));
  const active = page ?? selected;
  const [visited] = useState(() => new Set<number>());
  visited.add(active);
  const choose = (index: number) => {
    if (index === active) return;
    setSelected(index);
    onChange?.(tabs[index], index);
  };
  const pages = Children.toArray(children);
  return (
    <View style={pages.length > 0 && styles.box}>
      <CustomTabBar
        tabs={activeTextColor ? tabs.map((tab) => ({ color: activeTextColor, ...tab })) : tabs}
        activeTab={active}
        onTabClick={(_, index) => choose(index)}
        autoWidth={autoWidth}
        position={swipeable && !autoWidth ? position : undefined}
        textColor={textColor}
        style={barStyle}
      />
      {extraContent}
      {columns && <AntdTableHead columns={columns} />}
      {swipeable ? (
        <SwipePages page={active} onPageChange={choose} position={position}>
          {pages}
        </SwipePages>
      ) : (
        pages.length > 0 && (
          <View style={styles.pages}>
            {pages.map((content, index) => (
              <TabPage key={tabs[index]?.key ?? index} isActive={index === active}>
                {visited.has(index) && content}
              </TabPage>
            ))}
          </View>
        )
      )}
    </View>
  );
}

function findTabIndex(tabs: readonly Tab[], page: string | number): number {
  const index = tabs.findIndex(({ key }) => key === page);
  return index < 0 ? Number(page) || 0 : index;
}

const styles = createStyles({
  box: { flex: 1, backgroundColor: colors.background },
  pages: { flex: 1 },
});
