import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useEffect, useRef } from 'react';
import { Animated, Easing, useWindowDimensions, View } from 'react-native';

const SIZE = 225;
const FRAME_OFFSET = 345;
const SWEEP_MS = 2000;

/** The frame in which the user places the code. A moving line shows that the scanner is running. */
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
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: SWEEP_MS,
        easing: Easing.bezier(0.42, 0, 1, 1),
        useNativeDriver,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [progress]);
  const translateY = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0, Math.min(0.65 * width - 10, SIZE)],
  });
  return <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />;
}

const CORNER_LENGTH = 8;

const styles = createStyles({
  band: { height: FRAME_OFFSET },
  shade: { flex: 1, backgroundColor: colors.maskPale },
  middle: { flexDirection: 'row', height: SIZE },
  frame: {
    width: SIZE,
    height: SIZE,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    overflow: 'hidden',
  },
  line: { height: 3, backgroundColor: colors.accent },
  corner: { position: 'absolute', width: 20, height: 20, borderColor: colors.accent },
  topLeft: { top: -2, left: -2, borderTopWidth: CORNER_LENGTH, borderLeftWidth: CORNER_LENGTH },
  topRight: { top: -2, right: -2, borderTopWidth: CORNER_LENGTH, borderRightWidth: CORNER_LENGTH },
  bottomLeft: { bottom: -2, left: -2, borderBottomWidth: CORNER_LENGTH, borderLeftWidth: CORNER_LENGTH },
  bottomRight: { bottom: -2, right: -2, borderBottomWidth: CORNER_LENGTH, borderRightWidth: CORNER_LENGTH },
});
