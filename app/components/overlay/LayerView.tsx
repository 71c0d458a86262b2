import { Animated, StyleSheet, type ViewProps } from 'react-native';
import { type Layer, useHighest } from './layers';
import { useDialogReach } from './reach';

interface LayerViewProps extends Animated.AnimatedProps<ViewProps> {
  layer: Layer;
  isShown: boolean;
}

/** Covers the window with a dialog, a modal or a sheet, in the order in which they opened. */
export const LayerView = ({ layer, isShown, style, ...props }: LayerViewProps) => (
  <Animated.View
    {...useDialogReach(useHighest() === layer && isShown)}
    {...props}
    style={[StyleSheet.absoluteFill, style, !isShown && styles.covered, { zIndex: layer.zIndex }]}
  />
);

const styles = StyleSheet.create({
  /** Keeps its state out of sight. */
  covered: { display: 'none' },
});
