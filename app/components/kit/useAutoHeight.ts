import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Keeps a field of several lines as high as its text. The phone does so by itself. */
export function useAutoHeight(_field: RefObject<TextInput | null>) {}
