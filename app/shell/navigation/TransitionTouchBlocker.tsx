import { useAppState } from 'app/core/store/hooks';
import { StyleSheet, View } from 'react-native';

/** Covers the screens during a transition, so that a double tap doesn't press anything on the screen it opens. */
export function TransitionTouchBlocker() {
  const isMoving = useAppState(({ router }) => router.isMoving);
  // Prevents view flattening: Android removes views that draw nothing.
  return isMoving && <View style={StyleSheet.absoluteFill} collapsable={false} />;
}
