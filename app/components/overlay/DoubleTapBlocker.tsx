import { useAtom } from 'app/core/atom';
import { StyleSheet, View } from 'react-native';
import { isOverlaySettling } from './layers';

/**
 * Lies over everything while a dialog, a modal or a sheet opens, and when one has closed: a second quick tap isn't meant
 * for what has come under the finger.
 */
export const DoubleTapBlocker = () =>
  // Android leaves out views that show nothing.
  useAtom(isOverlaySettling) && (
    <View style={StyleSheet.absoluteFill} collapsable={false} testID="second-tap-shield" />
  );
