import {
  LinearGradient as NativeGradient,
  type LinearGradientProps as NativeProps,
} from 'expo-linear-gradient';

export interface LinearGradientProps extends Omit<NativeProps, 'start' | 'end'> {
  /** Direction as in CSS: 90deg runs from left to right, 180deg from top to bottom. By default 90deg. */
  angle?: `${number}deg`;
}

/** A view with a gradient as its background. The gradient always starts in the upper left corner. */
export function LinearGradient({ angle = '90deg', ...props }: LinearGradientProps) {
  const turn = ((Number.parseFloat(angle) - 90) * Math.PI) / 180;
  return <NativeGradient {...props} start={{ x: 0, y: 0 }} end={{ x: Math.cos(turn), y: Math.sin(turn) }} />;
}
