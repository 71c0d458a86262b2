import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput } from 'react-native';

/** As most do, by the page's style. */
const hasFieldSizing = CSS.supports('field-sizing', 'content');

export function useAutoHeight(field: RefObject<TextInput | null>) {
  useLayoutEffect(() => {
    const area: unknown = field.current;
    if (hasFieldSizing || !(area instanceof HTMLTextAreaElement)) return;
    area.style.height = '0';
    area.style.height = `${area.scrollHeight}px`;
  });
}
