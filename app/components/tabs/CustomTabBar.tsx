import { Label } from 'app/components/kit/Label';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { type ReactNode, useEffect, useRef } from 'react';
import {
  Animated,
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

export interface Tab {
  /** Identifies the tab. By default its index. */
  key?: string | number;
  title: ReactNode;
  /** Color of the title and the underline while the tab is active. */
  color?: string;
}

export interface CustomTabBarProps<Item extends Tab> {
  tabs: readonly Item[];
  /** Index of the active tab. */
  activeTab: number;
  onTabClick: (tab: Item, index: number) => unknown;
  /**
   * Makes tabs as wide as their titles. If they don't fit, the bar scrolls to the active one. By default all tabs have
   * the same width.
   */
  autoWidth?: boolean;
  /** Returns the scroll position for the active tab, if `autoWidth` is set. By default the tab is in the middle. */
  getScrollOffset?: (tab: LayoutRectangle) => number;
  /** Called with the total width of the tabs, if `autoWidth` is set. */
  onContentWidth?: (width: number) => void;
  /** Scroll position of the pages below, where 1 is the second page. The underline then moves with the pages. */
  position?: Animated.Value;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTabStyle?: StyleProp<ViewStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
}

/** A row of tabs without pages. For tabs with pages, use `Tabs`. */
export function CustomTabBar<Item extends Tab>(props: CustomTabBarProps<Item>) {
  const {
    tabs,
    activeTab,
    autoWidth,
    position,
    style,
    getScrollOffset = getCenteredOffset,
    onContentWidth,
  } = props;
  const tabLayouts = useRef<LayoutRectangle[]>([]);
  const strip = useRef<ScrollView>(null);
  const { showTab } = useStableCallbacks({
    showTab: (tabLayout: LayoutRectangle, animated: boolean) =>
      strip.current?.scrollTo({ x: getScrollOffset(tabLayout), animated }),
  });
  useEffect(() => {
    const tabLayout = tabLayouts.current[activeTab];
    if (tabLayout) showTab(tabLayout, true);
  }, [activeTab, showTab]);

  const row = (
    <View style={[styles.row, autoWidth && styles.fullRow, style]} accessibilityRole="tablist">
      {tabs.map((tab, index) => (
        <TabButton
          key={tab.key ?? index}
          {...props}
          tab={tab}
          index={index}
          onTabLayout={(tabLayout) => {
            // Scroll to the initial tab, which may be outside of the visible part.
            if (index === activeTab && !tabLayouts.current[index]) showTab(tabLayout, false);
            tabLayouts.current[index] = tabLayout;
          }}
        />
      ))}
      {position && <MovingLine position={position} count={tabs.length} color={tabs[activeTab]?.color} />}
    </View>
  );
  if (!autoWidth) return row;
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={onContentWidth}
      style={styles.strip}
      contentContainerStyle={styles.stripContent}
    >
      {row}
    </ScrollView>
  );
}

const getCenteredOffset = ({ x, width }: LayoutRectangle) => x + width - getWindowWidth() / 2;

/**
 * From this number on, titles don't grow with the phone's font size, because tabs of equal width have no room for it.
 */
const MANY_TABS = 5;

interface TabButtonProps<Item extends Tab> extends CustomTabBarProps<Item> {
  tab: Item;
  index: number;
  onTabLayout: (tabLayout: LayoutRectangle) => void;
}

function TabButton<Item extends Tab>({ tab, index, onTabLayout, ...bar }: TabButtonProps<Item>) {
  const isActive = index === bar.activeTab;
  const { color = colors.accent } = tab;
  return (
    <TouchableOpacity
      style={[styles.tab, bar.autoWidth && styles.ownWidth, bar.tabStyle, isActive && bar.activeTabStyle]}
      activeOpacity={0.7}
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={() => bar.onTabClick(tab, index)}
      onLayout={(event) => onTabLayout(event.nativeEvent.layout)}
    >
      <Label
        allowFontScaling={bar.autoWidth || bar.tabs.length < MANY_TABS}
        style={[
          font.body,
          { color: isActive ? color : (bar.textColor ?? colors.ink) },
          bar.textStyle,
          isActive && bar.activeTextStyle,
        ]}
      >
        {tab.title}
      </Label>
      {isActive && !bar.position && <View style={[styles.line, { backgroundColor: color }]} />}
    </TouchableOpacity>
  );
}

interface MovingLineProps {
  position: Animated.Value;
  count: number;
  color?: string;
}

/** The underline for tabs of equal width. It moves with the pages while the user swipes. */
const MovingLine = ({ position, count, color = colors.accent }: MovingLineProps) => (
  <Animated.View
    style={[
      styles.line,
      { right: undefined, width: `${100 / count}%`, backgroundColor: color },
      { left: position.interpolate({ inputRange: [0, 1], outputRange: ['0%', `${100 / count}%`] }) },
    ]}
  />
);

const styles = createStyles({
  strip: { flexGrow: 0, backgroundColor: colors.white },
  stripContent: { flexGrow: 1 },
  fullRow: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
  },
  ownWidth: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto', paddingHorizontal: space.lg },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2 },
});
