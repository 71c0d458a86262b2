import type { BuyerSearch } from 'app/components/order/SearchedList';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { Choice } from 'app/records/order/channels';
import { useState } from 'react';

interface SaleSearch extends BuyerSearch {
  /** The mobile number of the last search; `typed` may have changed since. */
  searchedMobile: string;
}

/** The search in a list of the seller's shop. Use `round` as the list's key, so that each search loads it again. */
export function useSaleSearch(choices: readonly Choice[]): SaleSearch {
  const [typed, setTyped] = useState('');
  const [count, setCount] = useState(0);
  const [searchedMobile, setSearchedMobile] = useState('');
  const [selected, setSelected] = useState(choices[0]);
  const startSearch = (text: string) => {
    keyboardDismiss();
    setSearchedMobile(text);
    setCount(count + 1);
  };
  return {
    round: count,
    choices,
    choice: selected,
    typed,
    searchedMobile,
    type: (text) => setTyped(text.replace(/\D/g, '')),
    search: () => startSearch(typed),
    choose(choice) {
      setSelected(choice);
      startSearch(typed);
    },
    clear() {
      setTyped('');
      startSearch('');
    },
  };
}
