import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput } from 'react-native';

/** Most browsers do this with the CSS property `field-sizing`, which the style sheet of the page sets. */
const hasFieldSizing = CSS.supports('field-sizing', 'content');

export function useAutoHeight(field: RefObject<TextInput | null>) {
  useLayoutEffect(() => {
    const area: unknown = field.current;
    if (hasFieldSizing || !(area instanceof HTMLTextAreaElement)) return;
    area.style.height = '0';
    area.style.height = `${area.scrollHeight}px`;
  });
}
