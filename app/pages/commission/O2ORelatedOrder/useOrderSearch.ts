import type { PageParams } from 'app/components/list/ListView';
import type { BuyerSearch } from 'app/components/order/SearchableList';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { CommissionQuery } from 'app/domain/commission';
import { channelOptions, type FilterOption } from 'app/domain/order/channels';
import { useState } from 'react';

interface OrderSearch extends BuyerSearch {
  tab: number;
  changeTab: (tab: number) => void;
  /** Returns the request parameters for a page of the list. */
  getQuery: (page: PageParams) => CommissionQuery;
}

/** The filters of the last search. */
interface SearchState {
  tab: number;
  selectedOption: FilterOption;
  buyer: string;
  /** Whether the user has searched for a buyer, which replaces the filters from the route params. */
  isSearched: boolean;
  /** The number of searches so far. The list reloads when it changes. */
  searchCount: number;
}

/** Filters a partner shop's commissions by tab, by sales channel and by the buyer's mobile number. */
export function useOrderSearch(filters: object, initialTab: number): OrderSearch {
  const [mobile, setMobile] = useState('');
  const [searchState, setSearchState] = useState<SearchState>({
    tab: initialTab,
    selectedOption: channelOptions[0],
    buyer: '',
    isSearched: false,
    searchCount: 0,
  });
  const { tab, selectedOption, buyer, isSearched, searchCount } = searchState;
  const startSearch = (change: Partial<SearchState>) =>
    setSearchState({ ...searchState, ...change, searchCount: searchCount + 1 });
  const search = (text: string) => {
    keyboardDismiss();
    setMobile(text);
    startSearch({ buyer: text, isSearched: true });
  };
  return {
    tab,
    options: channelOptions,
    selectedOption,
    mobile,
    searchCount,
    changeMobile: (text) => setMobile(text.replace(/\D/g, '')),
    search: () => search(mobile),
    clear: () => search(''),
    changeTab(next) {
      if (next === tab) return;
      setMobile('');
      startSearch({ tab: next, selectedOption: channelOptions[0], buyer: '', isSearched: false });
    },
    selectOption: (next) => startSearch({ selectedOption: next, buyer: mobile }),
    getQuery: (page) => ({
      ...page,
      buyerName: buyer,
      channel: selectedOption.value || '',
      ...(!isSearched && filters),
    }),
  };
}
