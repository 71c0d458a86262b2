import { useAppState } from 'app/core/store/hooks';
import { getCurrentSeckllingList, type SeckillShow } from 'app/services/seckilling';
import { useEffect, useState } from 'react';

/** The flash sale of these hours; asked for again when the home page is refreshed. */
export function useSeckillShow(hours: string): SeckillShow | undefined {
  const [show, setShow] = useState<SeckillShow>();
  const freshCount = useAppState(({ home }) => home.freshCount);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a refreshed home page asks again
  useEffect(() => {
    if (!hours) return;
    let isNewest = true;
    getCurrentSeckllingList(hours).then(
      (answer) => isNewest && setShow(answer),
      // The strip keeps what it has; without anything it isn't there.
      (failure) => console.warn('The flash sale did not come:', failure),
    );
    return () => {
      isNewest = false;
    };
  }, [hours, freshCount]);
  return show;
}
