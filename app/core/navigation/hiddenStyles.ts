import type { ViewStyle } from 'react-native';

/** Hides an inactive tab but keeps its layout, so that lists keep their scroll position. */
export const hiddenTabStyle: ViewStyle = { opacity: 0 };

/** Covered screens need no style, because the native stack hides them. */
export const coveredScreenStyle: ViewStyle = {};
