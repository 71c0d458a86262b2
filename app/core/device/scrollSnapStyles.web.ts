import type { ViewStyle } from 'react-native';

/** Browsers snap to elements and ignore `snapToOffsets`. */
export const scrollSnapStyles = {
  track: { scrollSnapType: 'x mandatory' } as ViewStyle,
  start: { scrollSnapAlign: 'start' } as ViewStyle,
  end: { scrollSnapAlign: 'end' } as ViewStyle,
};
