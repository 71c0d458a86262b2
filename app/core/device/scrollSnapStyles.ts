import type { ViewStyle } from 'react-native';

/**
 * Styles for scroll snapping in browsers: `track` for the scroll view, `start` and `end` for the children to whose
 * edges it snaps. Empty here, because native scroll views use `snapToOffsets`.
 */
export const scrollSnapStyles: Partial<Record<'track' | 'start' | 'end', ViewStyle>> = {};
