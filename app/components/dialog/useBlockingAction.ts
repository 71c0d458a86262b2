import { useState } from 'react';

/** Runs what a dialog's buttons begin. Until that has ended the dialog waits: it takes no tap, and nothing closes it. */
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
