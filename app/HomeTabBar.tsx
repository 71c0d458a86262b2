import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Iconfont } from './components/kit/Iconfont';
import { Text } from './components/kit/Text';
import { TouchableOpacity } from './components/kit/TouchableOpacity';
import { createStyles } from './components/style/createStyles';
import { theme } from './components/style/theme';
import { useNavigation } from './core/navigation/NavigationContext';
import { homeTabConfigKeys } from './core/navigation/state';
import { useAppState } from './core/store/hooks';

const looks = {
  Home: { label: '首页', icon: 'ic-home-regular', activeIcon: 'ic-home-selected' },
  Category: { label: '分类', icon: 'ic-sort-regular', activeIcon: 'ic-sort-selected' },
  WorldCup: { label: '发现', icon: 'ic-review-regular', activeIcon: 'ic-review-selected' },
  Cart: { label: '购物车', icon: 'ic-cart-bottom', activeIcon: 'ic-cart-selected' },
  Me: { label: '我的', icon: 'ic-user-regular', activeIcon: 'ic-user-selected' },
} as const;

export function HomeTabBar() {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const current = useAppState(({ router }) => router.routes[0].index);
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]} accessibilityRole="tablist">
      {homeTabConfigKeys.map((tab, index) => {
        const { label, icon, activeIcon } = looks[tab];
        const active = index === current;
        return (
          <TouchableOpacity
            key={tab}
            style={styles.tab}
            accessibilityRole="tab"
            accessibilityState={{ selected: active }}
            onPress={() => navigation.navigate(tab)}
          >
            <Iconfont
              type={active ? activeIcon : icon}
              color={active ? theme.color_primary : theme.color_text_secondary}
            />
            <Text style={[styles.label, active && styles.activeLabel]}>{label}</Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    backgroundColor: theme.white,
    borderTopWidth: 1,
    borderColor: theme.bottom_tab_border_color,
  },
  tab: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 12, color: theme.color_text_secondary },
  activeLabel: { color: theme.color_primary },
});
