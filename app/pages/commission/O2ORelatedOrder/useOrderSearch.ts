import type { PageArguments } from 'app/components/list/ListView';
import type { BuyerSearch } from 'app/components/order/SearchedList';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { CommissionQuery } from 'app/records/commission';
import { CHANNELS, type Choice } from 'app/records/order/channels';
import { useState } from 'react';

interface OrderSearch extends BuyerSearch {
  tab: number;
  changeTab: (tab: number) => void;
  /** The parameters for a page of the list. */
  queryFor: (page: PageArguments) => CommissionQuery;
}

/** The last search. Each new one loads the list again. */
interface Asked {
  tab: number;
  choice: Choice;
  buyer: string;
  /** The owner has searched: what the screen was opened with doesn't count any more. */
  isSearched: boolean;
  round: number;
}

/** The search through a shop's commissions: by tab, by channel and by the buyer's number. */
export function useOrderSearch(filters: object, initialTab: number): OrderSearch {
  const [typed, setTyped] = useState('');
  const [asked, setAsked] = useState<Asked>({
    tab: initialTab,
    choice: CHANNELS[0],
    buyer: '',
    isSearched: false,
    round: 0,
  });
  const { tab, choice, buyer, isSearched, round } = asked;
  const ask = (change: Partial<Asked>) => setAsked({ ...asked, ...change, round: round + 1 });
  const search = (text: string) => {
    keyboardDismiss();
    setTyped(text);
    ask({ buyer: text, isSearched: true });
  };
  return {
    tab,
    choices: CHANNELS,
    choice,
    typed,
    round,
    type: (text) => setTyped(text.replace(/\D/g, '')),
    search: () => search(typed),
    clear: () => search(''),
    changeTab(next) {
      if (next === tab) return;
      setTyped('');
      ask({ tab: next, choice: CHANNELS[0], buyer: '', isSearched: false });
    },
    choose: (next) => ask({ choice: next, buyer: typed }),
    queryFor: (page) => ({
      ...page,
      buyerName: buyer,
      channel: choice.value || '',
      ...(!isSearched && filters),
    }),
  };
}
