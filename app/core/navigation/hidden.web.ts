import type { ViewStyle } from 'react-native';

export const hiddenTab = { visibility: 'hidden' } as ViewStyle;
export const coveredScreen = hiddenTab;
/** Any other takes the layout of covered screens away. */
export const presentation = 'transparentModal';
