import { useAppState } from 'app/core/store/hooks';
import { StyleSheet, View } from 'react-native';

/** Lies over the screens while they change: a second quick tap isn't meant for the one that has just come. */
export function TransitionTouchBlocker() {
  const isMoving = useAppState(({ router }) => router.isMoving);
  // Android leaves out views that show nothing.
  return isMoving && <View style={StyleSheet.absoluteFill} collapsable={false} />;
}
