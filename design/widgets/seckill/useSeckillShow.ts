import { useAppState } from 'app/core/store/hooks';
import { getCurrentSeckllingList, type SeckillShow } from 'app/services/seckilling';
import { useEffect, useState } from 'react';

/** The last answer by hours: a strip that comes back into view stands at once. */
const seen = new Map<string, SeckillShow>();

/** The flash sale of these hours; asked for again when the home page is refreshed. */
export function useSeckillShow(hours: string): SeckillShow | undefined {
  const [show, setShow] = useState(() => seen.get(hours));
  const freshCount = useAppState(({ home }) => home.freshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a refreshed home page asks again
  useEffect(() => {
    if (!hours) return;
    let isNewest = true;
    getCurrentSeckllingList(hours).then(
      (answer) => {
        seen.set(hours, answer);
        if (isNewest) setShow(answer);
      },
      // The strip keeps what it has; without anything it isn't there.
      (failure) => console.warn('The flash sale did not come:', failure),
    );
    return () => {
      isNewest = false;
    };
  }, [hours, freshCount]);
  return show;
}
