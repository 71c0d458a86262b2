import { useCell } from 'app/core/cell';
import { StyleSheet, View } from 'react-native';
import { hasJustChanged } from './layers';

/**
 * Lies over everything while a dialog, a modal or a sheet opens, and when one has closed: a second quick tap isn't meant
 * for what has come under the finger.
 */
export const SecondTapShield = () =>
  // Android leaves out views that show nothing.
  useCell(hasJustChanged) && (
    <View style={StyleSheet.absoluteFill} collapsable={false} testID="second-tap-shield" />
  );
