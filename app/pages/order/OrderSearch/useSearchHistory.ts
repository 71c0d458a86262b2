import { getParsedStore, setStore } from 'app/core/storage/deviceStore';
import { useEffect, useState } from 'react';

const MOST = 20;

/** What was searched for among the orders, the newest first; the device keeps it for this person. */
export function useSearchHistory() {
  const [terms, setTerms] = useState<readonly string[]>([]);
  useEffect(() => {
    void getParsedStore('ORDERSEARCHKEK').then((kept) => {
      if (Array.isArray(kept)) setTerms(kept.map(String));
    });
  }, []);
  const keep = (next: readonly string[]) => {
    setTerms(next);
    void setStore('ORDERSEARCHKEK', next);
  };
  return {
    terms,
    remember: (term: string) => keep([term, ...terms.filter((other) => other !== term)].slice(0, MOST)),
    forget: () => keep([]),
  };
}
