import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { Animated, Pressable, useWindowDimensions, View } from 'react-native';
import { topModal } from './topModal';

const SLIDE_MS = 300;

/** Draws the bottom sheet above every screen. */
export function TopModal() {
  const { shown, sheet } = useSyncExternalStore(topModal.subscribe, topModal.getState);
  const { height } = useWindowDimensions();
  const place = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const slide = Animated.timing(place, {
      toValue: shown ? 1 : 0,
      duration: SLIDE_MS,
      useNativeDriver,
    });
    slide.start(({ finished }) => finished && !shown && topModal.slidOut());
    return () => slide.stop();
  }, [place, shown]);

  if (!sheet) return null;
  const { center } = sheet.options;
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View style={[styles.overlay, shown && styles.dimmed]} pointerEvents={shown ? 'auto' : 'none'}>
      <Animated.View style={[styles.wrapper, center && styles.centered, { transform: [{ translateY }] }]}>
        {!center && (
          <Pressable style={styles.backdrop} onPress={() => topModal.hide()} accessibilityLabel="关闭" />
        )}
        {sheet.content}
      </Animated.View>
    </View>
  );
}

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

const styles = createStyles({
  overlay: fill,
  dimmed: { backgroundColor: theme.modal_bg },
  wrapper: { ...fill, justifyContent: 'flex-end' },
  centered: { justifyContent: 'center', alignItems: 'center' },
  backdrop: fill,
});
