import { useCallback, useLayoutEffect, useRef, useState } from 'react';

interface Answered<Value> {
  answer?: Value;
  failure?: unknown;
}

/**
 * Asks when the component appears and whenever `ask` changes (keep it by `useCallback`), and again by `askAgain`. Only
 * the newest question's answer counts; until it is there nothing is handed out.
 */
export function useAnswer<Value>(
  ask: () => Promise<Value>,
): Answered<Value> & { askAgain: () => Promise<void> } {
  const [answered, setAnswered] = useState<Answered<Value>>({});
  const newest = useRef(0);
  const askAgain = useCallback(async () => {
    newest.current += 1;
    const question = newest.current;
    const settle = (result: Answered<Value>) => question === newest.current && setAnswered(result);
    setAnswered({});
    try {
      settle({ answer: await ask() });
    } catch (failure) {
      settle({ failure });
    }
  }, [ask]);
  useLayoutEffect(() => {
    void askAgain();
    return () => {
      newest.current += 1;
    };
  }, [askAgain]);
  return { ...answered, askAgain };
}
