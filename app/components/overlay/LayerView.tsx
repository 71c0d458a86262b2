import { Animated, StyleSheet, type ViewProps } from 'react-native';
import { useModalAccessibility } from './accessibility';
import { type Layer, useTopLayer } from './layers';

interface LayerViewProps extends Animated.AnimatedProps<ViewProps> {
  layer: Layer;
  isVisible: boolean;
}

/** Covers the window with a dialog, a modal or a sheet. Overlays that have opened later are on top. */
export const LayerView = ({ layer, isVisible, style, ...props }: LayerViewProps) => (
  <Animated.View
    {...useModalAccessibility(useTopLayer() === layer && isVisible)}
    {...props}
    style={[StyleSheet.absoluteFill, style, !isVisible && styles.covered, { zIndex: layer.zIndex }]}
  />
);

const styles = StyleSheet.create({
  /** Hides the overlay without unmounting it, so that it keeps its state. */
  covered: { display: 'none' },
});
