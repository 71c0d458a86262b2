import type { TextStyle } from 'react-native';

/** Only browsers have such a style: on Android, the prop `textBreakStrategy` does the same. */
export const textWrap: TextStyle | undefined = undefined;
