import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

const entries = [
  { icon: 'ic-home-regular', text: '首页', route: 'Home' },
  { icon: 'ic-search', text: '搜索', route: 'SearchList' },
  { icon: 'ic-info', text: '消息', route: 'News' },
  { icon: 'gengduo_zuji', text: '足迹', route: 'Footprint' },
] as const satisfies { icon: IconfontType; text: string; route: string }[];

const FADE_MS = 400;

/** Menu below the header with shortcuts to other screens. */
export function ItemMenu({ top, onClose }: { top: number; onClose: () => void }) {
  const navigation = useNavigation();
  const unReadMsgNum = useAppState(({ user }) => user.unReadMsgNum);
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  return (
    <Animated.View style={[styles.menu, { top, opacity }]}>
      <Pressable style={StyleSheet.absoluteFill} onPress={onClose} accessibilityLabel="关闭" />
      <View style={styles.row}>
        {entries.map(({ icon, text, route }) => (
          <TouchableOpacity
            key={route}
            style={styles.entry}
            onPress={() => {
              onClose();
              return navigation.navigate(route);
            }}
          >
            <View style={styles.holder}>
              <Iconfont type={icon} size={20} color={colors.ink} />
              {route === 'News' && unReadMsgNum > 0 && <View style={styles.dot} />}
            </View>
            <Text style={font.note}>{text}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </Animated.View>
  );
}

const styles = createStyles({
  menu: { position: 'absolute', right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  row: {
    height: 93,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xxl,
    backgroundColor: colors.white,
  },
  entry: { alignItems: 'center', gap: space.xs },
  holder: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.background,
  },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.red,
  },
});
