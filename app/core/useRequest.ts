import { useCallback, useLayoutEffect, useState } from 'react';
import { useLatestRun } from './useLatestRun';

/** What became of a question to the server: `<AsyncContent {...question}>` draws it. */
export interface RequestState<Value> {
  data?: Value;
  error?: unknown;
  isLoading: boolean;
  refetch: () => Promise<unknown>;
}

type Outcome<Value> = Omit<RequestState<Value>, 'refetch'>;

/**
 * Asks when the component appears and whenever `ask` changes (keep it by `useCallback`), and again by `refetch`. Only
 * the newest question's answer counts; until it is there nothing is handed out.
 */
export function useRequest<Value>(ask: () => Promise<Value>): RequestState<Value> {
  const [outcome, setOutcome] = useState<Outcome<Value>>({ isLoading: true });
  const begin = useLatestRun();
  const askAgain = useCallback(async () => {
    const isNewest = begin();
    const settle = (result: Omit<Outcome<Value>, 'isLoading'>) =>
      isNewest() && setOutcome({ ...result, isLoading: false });
    setOutcome({ isLoading: true });
    try {
      settle({ data: await ask() });
    } catch (failure) {
      settle({ error: failure });
    }
  }, [ask, begin]);
  useLayoutEffect(() => {
    void askAgain();
    return () => void begin();
  }, [askAgain, begin]);
  return { ...outcome, refetch: askAgain };
}
