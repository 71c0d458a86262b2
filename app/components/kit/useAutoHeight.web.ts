import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput } from 'react-native';

/** Most browsers adjust the height themselves, because `public/index.html` sets the CSS property `field-sizing`. */
const hasFieldSizing = CSS.supports('field-sizing', 'content');

export function useAutoHeight(field: RefObject<TextInput | null>) {
  useLayoutEffect(() => {
    const area: unknown = field.current;
    if (hasFieldSizing || !(area instanceof HTMLTextAreaElement)) return;
    area.style.height = '0';
    area.style.height = `${area.scrollHeight}px`;
  });
}
