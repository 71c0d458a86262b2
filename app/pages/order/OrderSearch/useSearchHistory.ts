import { getParsedStore, setStore } from 'app/core/storage/deviceStore';
import { useEffect, useState } from 'react';

const MAX_TERMS = 20;

/** Stores the user's latest order searches on the device, newest first. */
export function useSearchHistory() {
  const [terms, setTerms] = useState<readonly string[]>([]);
  useEffect(() => {
    void getParsedStore('ORDERSEARCHKEK').then((storedTerms) => {
      if (Array.isArray(storedTerms)) setTerms(storedTerms.map(String));
    });
  }, []);
  const saveTerms = (next: readonly string[]) => {
    setTerms(next);
    void setStore('ORDERSEARCHKEK', next);
  };
  return {
    terms,
    remember: (term: string) =>
      saveTerms([term, ...terms.filter((other) => other !== term)].slice(0, MAX_TERMS)),
    forget: () => saveTerms([]),
  };
}
