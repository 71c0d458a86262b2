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

/** How much of the previous tab stays visible when the bar scrolls to the active one. */
const PREVIOUS_TAB_WIDTH = 60;
const MENU_WIDTH = 44;

export interface ScrollTab {
  key: string | number;
  text: ReactNode;
  /** Shown in the tab bar instead of `text`. */
  textComp?: ReactNode;
}

interface ScrollTabBarProps<Item extends ScrollTab> {
  tabs: readonly Item[];
  /** By default the first tab. */
  defaultActiveKey?: string | number;
  /** How many tabs fit into the bar. With more, it scrolls. By default 4. */
  pageSize?: number;
  onTabPress?: (tab: Item, index: number) => void;
}

/** A tab bar without pages that scrolls. If the tabs don't fit, a button opens a menu with all of them. */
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
  /**
   * Whether the tabs fit is known only after layout. So the menu button covers the end of the bar instead of making it
   * narrower, which would move the tabs.
   */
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
