import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/windowSize';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

export const HINT_DELAY_MS = 500;
const HIDE_AFTER_MS = 2500;
const BOX = 160;

/** Briefly asks the user to shake the phone. */
export function ShakeHint({ onEnd }: { onEnd: () => void }) {
  const isShown = useHasElapsed(HINT_DELAY_MS);
  const latestOnEnd = useRef(onEnd);
  latestOnEnd.current = onEnd;
  useEffect(() => {
    const timer = setTimeout(() => latestOnEnd.current(), HIDE_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  return (
    <View style={[styles.layer, { bottom: (getWindowHeight() - BOX) / 2 }]} pointerEvents="none">
      <View style={styles.box}>
        <Svg type="icMobile" width={80} height={80} />
        <Text style={styles.text}>摇一摇有惊喜呦~</Text>
      </View>
    </View>
  );
}

const styles = createStyles({
  layer: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  box: {
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.mask,
  },
  text: { ...font.body, color: colors.white },
});
