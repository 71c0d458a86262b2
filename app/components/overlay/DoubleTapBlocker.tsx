import { useAtom } from 'app/core/atom';
import { StyleSheet, View } from 'react-native';
import { isOverlaySettling } from './layers';

/**
 * Ignores all taps for a moment after an overlay has opened or closed. The second tap of a double tap isn't meant for
 * the button that has just appeared under the finger.
 */
export const DoubleTapBlocker = () =>
  // Without `collapsable={false}`, Android removes a view that shows nothing.
  useAtom(isOverlaySettling) && (
    <View style={StyleSheet.absoluteFill} collapsable={false} testID="second-tap-shield" />
  );
