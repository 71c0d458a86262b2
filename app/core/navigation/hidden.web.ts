import type { ViewStyle } from 'react-native';

export const hiddenTab = { visibility: 'hidden' } as ViewStyle;
export const coveredScreen = hiddenTab;
