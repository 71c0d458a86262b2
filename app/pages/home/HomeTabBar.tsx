import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { CartBadge } from 'app/components/item/CartBadge';
import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { homeTabConfigKeys } from 'app/core/navigation/state';
import { useAppState } from 'app/core/store/hooks';
import type { TabRouteName } from 'app/pages';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MiddleTabButton } from './MiddleTab/MiddleTabButton';

interface TabItem {
  label: string;
  icon: IconfontType;
  activeIcon: IconfontType;
}

const tabItems: Partial<Record<TabRouteName, TabItem>> = {
  Home: { label: '首页', icon: 'shouye-weixuanzhongx-', activeIcon: 'shouye-xuanzhongx-' },
  Category: { label: '分类', icon: 'fenlei-huix-', activeIcon: 'fenleix-' },
  Cart: { label: '购物车', icon: 'gouwuche-weixuanzhongx-', activeIcon: 'gouwuche-xuanzhongx-' },
  Me: { label: '我', icon: 'wode-weixuanzhongx-', activeIcon: 'wode-xuanzhongx-' },
};

const CART_TAB_INDEX = homeTabConfigKeys.indexOf('Cart');

interface HomeTabBarProps {
  /** Highlights no tab. For screens that show the tab bar but aren't tabs themselves. */
  hasNoActiveTab?: boolean;
}

export const HomeTabBar = memo(function HomeTabBar({ hasNoActiveTab = false }: HomeTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const current = useAppState(({ router }) => router.routes[0].index);
  return (
    <FixedTextScale>
      <View style={[styles.bar, { paddingBottom: bottom }]} accessibilityRole="tablist">
        {homeTabConfigKeys.map((tab, index) => {
          const item = tabItems[tab];
          const isActive = !hasNoActiveTab && index === current;
          if (!item)
            return (
              <ErrorBoundary key={tab} name="The middle tab">
                <MiddleTabButton isActive={isActive} staysInsideBar={current === CART_TAB_INDEX} />
              </ErrorBoundary>
            );
          return (
            <TabButton key={tab} tab={tab} item={item} isActive={isActive}>
              {tab === 'Cart' && <CartBadge />}
            </TabButton>
          );
        })}
      </View>
    </FixedTextScale>
  );
});

interface TabButtonProps {
  tab: TabRouteName;
  item: TabItem;
  isActive: boolean;
  children: ReactNode;
}

const TabButton = memo(function TabButton({
  tab,
  item: { label, icon, activeIcon },
  isActive,
  children,
}: TabButtonProps) {
  const navigation = useNavigation();
  const color = isActive ? colors.accent : colors.inkSoft;
  return (
    <TouchableOpacity
      style={styles.tab}
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={() => navigation.navigate(tab)}
    >
      <Iconfont type={isActive ? activeIcon : icon} size={22} color={color} />
      <Text style={[styles.label, { color }]}>{label}</Text>
      {children}
    </TouchableOpacity>
  );
});

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  tab: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { ...font.small, lineHeight: 14 },
});
