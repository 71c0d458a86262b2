import { Iconfont } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors } from 'app/components/style/theme';
import { getScale, getWindowWidth } from 'app/components/style/windowSize';
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { CustomTabBar } from './CustomTabBar';
import { PopupMenu } from './PopupMenu';

/** So much of the tab before the active one stays in view. */
const PREVIOUS_TAB_WIDTH = 60;
const MENU_WIDTH = 44;

export interface ScrollTab {
  key: string | number;
  text: ReactNode;
  /** Stands in the strip in place of the text. */
  textComp?: ReactNode;
}

interface ScrollTabBarProps<Item extends ScrollTab> {
  tabs: readonly Item[];
  /** The first tab when absent. */
  defaultActiveKey?: string | number;
  /** So many tabs share the strip's width; with more it scrolls. */
  pageSize?: number;
  onTabPress?: (tab: Item, index: number) => void;
}

/** A strip of any number of tabs, with a menu of all of them when they don't fit. */
export function ScrollTabBar<Item extends ScrollTab>({
  tabs,
  defaultActiveKey,
  pageSize = 4,
  onTabPress,
}: ScrollTabBarProps<Item>) {
  const [activeKey, setActiveKey] = useState(defaultActiveKey ?? tabs[0]?.key);
  const [width, setWidth] = useState(getWindowWidth);
  const [contentWidth, setContentWidth] = useState(0);
  const [menuTop, setMenuTop] = useState<number>();
  const bar = useRef<View>(null);

  const isLong = tabs.length > pageSize;
  const hasMenu = isLong || contentWidth > width + 1;
  const tabWidth = (width - (isLong ? MENU_WIDTH : 0)) / Math.min(tabs.length, pageSize);
  const openMenu = () => bar.current?.measureInWindow((_x, y, _width, height) => setMenuTop(y + height));
  const closeMenu = () => setMenuTop(undefined);
  const press = (tab: Item, index: number) => {
    setActiveKey(tab.key);
    closeMenu();
    onTabPress?.(tab, index);
  };

  return (
    <View ref={bar} style={styles.bar} collapsable={false}>
      <View style={styles.strip} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <CustomTabBar
          autoWidth
          tabs={tabs.map((tab) => ({ ...tab, title: tab.textComp ?? tab.text }))}
          activeTab={tabs.findIndex(({ key }) => key === activeKey)}
          onTabClick={press}
          tabStyle={[styles.tab, { minWidth: tabWidth }]}
          getScrollOffset={({ x }) => Math.max(0, x - PREVIOUS_TAB_WIDTH * getScale())}
          onContentWidth={setContentWidth}
          style={[styles.row, hasMenu && styles.besideMenu]}
        />
      </View>
      {hasMenu && (
        <TouchableOpacity
          style={styles.more}
          accessibilityLabel="全部分类"
          onPress={menuTop === undefined ? openMenu : closeMenu}
        >
          <Iconfont type={menuTop === undefined ? 'xia' : 'shang'} size={14} />
        </TouchableOpacity>
      )}
      <PopupMenu top={menuTop} items={tabs} onItemPress={press} maskPress={closeMenu} />
    </View>
  );
}

const styles = createStyles({
  bar: { flexDirection: 'row', backgroundColor: colors.white, ...getBorderStyle() },
  strip: { flex: 1 },
  row: { borderBottomWidth: 0 },
  tab: { paddingHorizontal: 5 },
  /** Whether the tabs fit shows only once they stand: the menu lies over them, and none gives way. */
  besideMenu: { paddingRight: MENU_WIDTH },
  more: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: MENU_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
