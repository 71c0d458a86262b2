import type { BuyerSearch } from 'app/components/order/SearchableList';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { FilterOption } from 'app/domain/order/channels';
import { useState } from 'react';

interface SellerSearch extends BuyerSearch {
  /** The mobile number of the last search; `input` may have changed since. */
  searchedMobile: string;
}

/** The search in a list of the user's shop. Use `searchCount` as the list's key, so that it reloads after each search. */
export function useSellerSearch(choices: readonly FilterOption[]): SellerSearch {
  const [mobile, setMobile] = useState('');
  const [count, setCount] = useState(0);
  const [searchedMobile, setSearchedMobile] = useState('');
  const [selected, setSelected] = useState(choices[0]);
  const startSearch = (text: string) => {
    keyboardDismiss();
    setSearchedMobile(text);
    setCount(count + 1);
  };
  return {
    searchCount: count,
    choices,
    choice: selected,
    input: mobile,
    searchedMobile,
    setInput: (text) => setMobile(text.replace(/\D/g, '')),
    search: () => startSearch(mobile),
    choose(choice) {
      setSelected(choice);
      startSearch(mobile);
    },
    clear() {
      setMobile('');
      startSearch('');
    },
  };
}
