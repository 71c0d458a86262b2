import type { ViewStyle } from 'react-native';

/** A browser snaps to views and knows no offsets. */
export const snap = {
  track: { scrollSnapType: 'x mandatory' } as ViewStyle,
  start: { scrollSnapAlign: 'start' } as ViewStyle,
  end: { scrollSnapAlign: 'end' } as ViewStyle,
};
