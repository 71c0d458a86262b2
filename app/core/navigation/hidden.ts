import type { ViewStyle } from 'react-native';

/**
 * Hides a tab and keeps its layout: a list that is laid out without a size loses its place. Screens that are covered
 * by others stay as they are.
 */
export const hiddenTab: ViewStyle = { opacity: 0 };
export const coveredScreen: ViewStyle = {};
