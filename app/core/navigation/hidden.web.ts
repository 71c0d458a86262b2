import type { ViewStyle } from 'react-native';

/** Unlike `opacity`, `visibility` also keeps the keyboard focus out of the hidden elements. */
export const hiddenTab = { visibility: 'hidden' } as ViewStyle;
export const coveredScreen = hiddenTab;
