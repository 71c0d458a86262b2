import { Animated, StyleSheet, type ViewProps } from 'react-native';
import { useModalAccessibility } from './accessibility';
import { type Layer, useHighest } from './layers';

interface LayerViewProps extends Animated.AnimatedProps<ViewProps> {
  layer: Layer;
  isShown: boolean;
}

/** Covers the window with a dialog, a modal or a sheet, in the order in which they opened. */
export const LayerView = ({ layer, isShown, style, ...props }: LayerViewProps) => (
  <Animated.View
    {...useModalAccessibility(useHighest() === layer && isShown)}
    {...props}
    style={[StyleSheet.absoluteFill, style, !isShown && styles.covered, { zIndex: layer.zIndex }]}
  />
);

const styles = StyleSheet.create({
  /** Keeps its state out of sight. */
  covered: { display: 'none' },
});
