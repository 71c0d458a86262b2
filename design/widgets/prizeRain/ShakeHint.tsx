import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/window';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

const FROM_MS = 500;
const UNTIL_MS = 2500;
const BOX = 160;

/** Tells for a moment that a shake brings something. */
export function ShakeHint() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timers = [setTimeout(() => setShown(true), FROM_MS), setTimeout(() => setShown(false), UNTIL_MS)];
    return () => timers.forEach(clearTimeout);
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
