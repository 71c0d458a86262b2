import { useState } from 'react';

/** Runs the actions of a dialog's buttons. While `isLoading` is true, the dialog must ignore taps and stay open. */
export function useBlockingAction() {
  const [isLoading, setLoading] = useState(false);
  const run = async (action?: () => unknown) => {
    if (isLoading) return;
    const result = action?.();
    if (!(result instanceof Promise)) return;
    setLoading(true);
    try {
      await result;
    } finally {
      setLoading(false);
    }
  };
  return { isLoading, run };
}
