import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useAppState } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import { Animated } from 'react-native';

const MAX_COUNT = 100;

/** Shows how many items are in the cart. Animates when the user adds one. */
export function CartBadge() {
  const count = useAppState(({ cart }) => cart.cartCount);
  const previousCount = useRef(count);
  const progress = useRef(new Animated.Value(1)).current;

  useEffect(() => {
    const hasGrown = count > previousCount.current;
    previousCount.current = count;
    if (!hasGrown) return;
    progress.setValue(0);
    const drop = Animated.spring(progress, { toValue: 1, friction: 5, tension: 80, useNativeDriver });
    drop.start();
    return () => drop.stop();
  }, [count, progress]);

  if (!count) return null;
  const isMany = count > MAX_COUNT;
  const transform = [
    { translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [120, 0], extrapolate: 'clamp' }) },
    {
      translateY: progress.interpolate({
        inputRange: [0, 0.5, 1],
        outputRange: [-40, -60, 0],
        extrapolate: 'clamp',
      }),
    },
    { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [1.6, 1] }) },
  ];
  return (
    <Animated.View style={[styles.badge, isMany && styles.wide, { transform }]} pointerEvents="none">
      <Text style={styles.count}>{isMany ? '99+' : count}</Text>
    </Animated.View>
  );
}

const styles = createStyles({
  badge: {
    position: 'absolute',
    top: 2,
    left: '55%',
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.orange,
  },
  wide: { width: 28 },
  count: { fontSize: 10, fontWeight: '500', color: colors.white },
});
