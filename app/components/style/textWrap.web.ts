import type { TextStyle } from 'react-native';

/** Avoids a last line with a single character, which browsers otherwise leave often in Chinese text. */
export const textWrap = { textWrap: 'pretty' } as TextStyle;
