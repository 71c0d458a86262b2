import { useEffect, useState } from 'react';

/**
 * Returns the `value` and `onChangeText` for a text field, so that fast typing works in dialogs too.
 *
 * If a dialog's text is stored outside of it, such as in the state of the screen, the field gets its new value one
 * render late. Until then this hook returns the typed text. Otherwise Android would restore the previous text, and the
 * keyboard would lose the word that is being composed.
 */
export function useLocalInputValue(value?: string, onChangeText?: (text: string) => void) {
  const [typed, setTyped] = useState<string>();
  useEffect(() => {
    if (typed !== undefined) setTyped(undefined);
  }, [typed]);
  return {
    value: typed ?? value,
    onChangeText(text: string) {
      if (value !== undefined) setTyped(text);
      onChangeText?.(text);
    },
  };
}
