import { keyboardDismiss } from 'app/core/device/keyboard';
import { useState } from 'react';
import type { Choice } from './ChannelMenu';

/** What a list of the shop was asked for. Its pages all belong to one `run`, whatever is typed meanwhile. */
interface Asked {
  run: number;
  choice: Choice;
  /** Digits of the buyer's mobile number. */
  mobile: string;
}

/** What the owner looks for in a list of the shop. */
export function useSaleSearch(choices: readonly Choice[]) {
  const [typed, setTyped] = useState('');
  const [asked, setAsked] = useState<Asked>({ run: 0, choice: choices[0], mobile: '' });
  const search = (changes: Partial<Pick<Asked, 'choice' | 'mobile'>> = {}) => {
    keyboardDismiss();
    setAsked((before) => ({ ...before, mobile: typed, ...changes, run: before.run + 1 }));
  };
  return {
    choices,
    asked,
    typed,
    search,
    type: (text: string) => setTyped(text.replace(/\D/g, '')),
    clear() {
      setTyped('');
      search({ mobile: '' });
    },
  };
}

export type SaleSearch = ReturnType<typeof useSaleSearch>;
