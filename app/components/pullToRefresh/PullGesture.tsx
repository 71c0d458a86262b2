import { createStyles } from 'app/components/style/createStyles';
import { type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import type { Pull } from './createPull';

export interface PullGestureProps {
  pull: Pull;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * How far the finger must move down before a pull starts. A scroll view needs a longer distance to start scrolling, so
 * the pull comes first.
 */
const ACTIVATION_DISTANCE = 5;
const MAX_HORIZONTAL_DISTANCE = 10;

/** The area in which the user can pull down. */
export function PullGesture({ pull, style, children }: PullGestureProps) {
  const isAtTop = useSyncExternalStore(pull.subscribe, pull.isAtTop);
  const pan = useMemo(
    () =>
      Gesture.Pan()
        .enabled(isAtTop)
        .activeOffsetY(ACTIVATION_DISTANCE)
        .failOffsetY(-ACTIVATION_DISTANCE)
        .failOffsetX([-MAX_HORIZONTAL_DISTANCE, MAX_HORIZONTAL_DISTANCE])
        .onStart(pull.begin)
        .onUpdate(({ translationY }) => pull.move(translationY))
        .onEnd(pull.end),
    [isAtTop, pull],
  );
  return (
    <GestureHandlerRootView style={[styles.area, style]}>
      <GestureDetector gesture={pan}>
        <View style={styles.content}>{children}</View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = createStyles({ area: { flex: 1, overflow: 'hidden' }, content: { flex: 1 } });
