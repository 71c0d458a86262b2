import type { TextStyle } from 'react-native';

/** Does nothing on phones: there, the prop `textBreakStrategy` has the same effect. */
export const textWrap: TextStyle | undefined = undefined;
