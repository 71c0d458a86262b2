import type { BuyerSearch } from 'app/components/order/SearchedList';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { Choice } from 'app/records/order/channels';
import { useState } from 'react';

interface SaleSearch extends BuyerSearch {
  /** What the list was asked for, whatever is typed meanwhile. */
  mobile: string;
}

/** The owner's search through a list of the shop. */
export function useSaleSearch(choices: readonly Choice[]): SaleSearch {
  const [typed, setTyped] = useState('');
  const [asked, setAsked] = useState({ round: 0, choice: choices[0], mobile: '' });
  const ask = (changes: { choice?: Choice; mobile?: string } = {}) => {
    keyboardDismiss();
    setAsked((before) => ({ ...before, mobile: typed, ...changes, round: before.round + 1 }));
  };
  return {
    ...asked,
    choices,
    typed,
    type: (text) => setTyped(text.replace(/\D/g, '')),
    search: () => ask(),
    choose: (choice) => ask({ choice }),
    clear() {
      setTyped('');
      ask({ mobile: '' });
    },
  };
}
