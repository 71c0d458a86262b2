import { useState } from 'react';

/** Runs what a dialog's buttons begin. Until that has ended the dialog waits: it takes no tap, and nothing closes it. */
export function useWaiting() {
  const [isWaiting, setWaiting] = useState(false);
  const run = async (begin?: () => unknown) => {
    if (isWaiting) return;
    const answer = begin?.();
    if (!(answer instanceof Promise)) return;
    setWaiting(true);
    try {
      await answer;
    } finally {
      setWaiting(false);
    }
  };
  return { isWaiting, run };
}
