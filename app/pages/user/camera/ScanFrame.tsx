import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useEffect, useRef } from 'react';
import { Animated, Easing, useWindowDimensions, View } from 'react-native';

const SIDE = 225;
const BAND = 345;
const SWEEP_MS = 2000;

/** The clear window for the code, with a line that runs down in it while codes are read. */
export const ScanFrame = ({ isRunning }: { isRunning: boolean }) => (
  <View style={styles.band}>
    <View style={styles.shade} />
    <View style={styles.middle}>
      <View style={styles.shade} />
      <View style={styles.frame}>
        {isRunning && <ScanLine />}
        <View style={[styles.corner, styles.topLeft]} />
        <View style={[styles.corner, styles.topRight]} />
        <View style={[styles.corner, styles.bottomLeft]} />
        <View style={[styles.corner, styles.bottomRight]} />
      </View>
      <View style={styles.shade} />
    </View>
    <View style={styles.shade} />
  </View>
);

function ScanLine() {
  const { width } = useWindowDimensions();
  const way = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(way, {
        toValue: 1,
        duration: SWEEP_MS,
        easing: Easing.bezier(0.42, 0, 1, 1),
        useNativeDriver,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [way]);
  const translateY = way.interpolate({
    inputRange: [0, 1],
    outputRange: [0, Math.min(0.65 * width - 10, SIDE)],
  });
  return <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />;
}

const ARM = 8;

const styles = createStyles({
  band: { height: BAND },
  shade: { flex: 1, backgroundColor: colors.maskPale },
  middle: { flexDirection: 'row', height: SIDE },
  frame: {
    width: SIDE,
    height: SIDE,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    overflow: 'hidden',
  },
  line: { height: 3, backgroundColor: colors.accent },
  corner: { position: 'absolute', width: 20, height: 20, borderColor: colors.accent },
  topLeft: { top: -2, left: -2, borderTopWidth: ARM, borderLeftWidth: ARM },
  topRight: { top: -2, right: -2, borderTopWidth: ARM, borderRightWidth: ARM },
  bottomLeft: { bottom: -2, left: -2, borderBottomWidth: ARM, borderLeftWidth: ARM },
  bottomRight: { bottom: -2, right: -2, borderBottomWidth: ARM, borderRightWidth: ARM },
});
