import { useCallback, useLayoutEffect, useState } from 'react';
import { useNewest } from './useNewest';

/** What became of a question to the server: `<Answered {...question}>` draws it. */
export interface Question<Value> {
  answer?: Value;
  failure?: unknown;
  isAsking: boolean;
  askAgain: () => Promise<unknown>;
}

type Outcome<Value> = Omit<Question<Value>, 'askAgain'>;

/**
 * Asks when the component appears and whenever `ask` changes (keep it by `useCallback`), and again by `askAgain`. Only
 * the newest question's answer counts; until it is there nothing is handed out.
 */
export function useAnswer<Value>(ask: () => Promise<Value>): Question<Value> {
  const [outcome, setOutcome] = useState<Outcome<Value>>({ isAsking: true });
  const begin = useNewest();
  const askAgain = useCallback(async () => {
    const isNewest = begin();
    const settle = (result: Omit<Outcome<Value>, 'isAsking'>) =>
      isNewest() && setOutcome({ ...result, isAsking: false });
    setOutcome({ isAsking: true });
    try {
      settle({ answer: await ask() });
    } catch (failure) {
      settle({ failure });
    }
  }, [ask, begin]);
  useLayoutEffect(() => {
    void askAgain();
    return () => void begin();
  }, [askAgain, begin]);
  return { ...outcome, askAgain };
}
