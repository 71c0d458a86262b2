import { useWindowDimensions } from 'react-native';

/** How much larger than usual the phone's owner wants texts. */
export const useFontScale = () => useWindowDimensions().fontScale;
