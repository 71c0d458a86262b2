import type { BuyerSearch } from 'app/components/order/SearchableList';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { FilterOption } from 'app/domain/order/channels';
import { useState } from 'react';

interface SellerSearch extends BuyerSearch {
  /** The mobile number of the last search; `mobile` may have changed since. */
  searchedMobile: string;
}

/** The search in a list of the user's shop. Use `searchCount` as the list's key, so that it reloads after each search. */
export function useSellerSearch(options: readonly FilterOption[]): SellerSearch {
  const [mobile, setMobile] = useState('');
  const [searchCount, setSearchCount] = useState(0);
  const [searchedMobile, setSearchedMobile] = useState('');
  const [selectedOption, setSelectedOption] = useState(options[0]);
  const startSearch = (text: string) => {
    keyboardDismiss();
    setSearchedMobile(text);
    setSearchCount(searchCount + 1);
  };
  return {
    searchCount,
    options,
    selectedOption,
    mobile,
    searchedMobile,
    changeMobile: (text) => setMobile(text.replace(/\D/g, '')),
    search: () => startSearch(mobile),
    selectOption(option) {
      setSelectedOption(option);
      startSearch(mobile);
    },
    clear() {
      setMobile('');
      startSearch('');
    },
  };
}
