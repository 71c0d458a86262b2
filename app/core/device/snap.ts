import type { ViewStyle } from 'react-native';

/** What a scroll view needs beside `snapToOffsets` to come to rest at the beginning of one view and the end of another. */
export const snap: Partial<Record<'track' | 'start' | 'end', ViewStyle>> = {};
