import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/**
 * Makes a text field with several lines as high as its text. Does nothing here, because phones do that automatically.
 */
export function useAutoHeight(_field: RefObject<TextInput | null>) {}
