import { useWindowDimensions } from 'react-native';

/** The font scale from the phone's settings. The default size is 1. */
export const useFontScale = () => useWindowDimensions().fontScale;
