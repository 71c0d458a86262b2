import { useEffect, useState } from 'react';

/**
 * What a field shows and tells. Who draws a dialog from outside takes in a letter one drawing late: until then the field
 * shows what was typed, or Android would put the old text back, and the keyboard lose the word that is being composed.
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
