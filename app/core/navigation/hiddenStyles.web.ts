import type { ViewStyle } from 'react-native';

/** Unlike `opacity`, `visibility` also keeps the keyboard focus out of the hidden elements. */
export const hiddenTabStyle = { visibility: 'hidden' } as ViewStyle;
export const coveredScreenStyle = hiddenTabStyle;
