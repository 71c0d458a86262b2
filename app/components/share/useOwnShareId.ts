import { eventBus } from 'app/core/eventBus';
import { useDispatch } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import { useEffect, useState } from 'react';

/**
 * Under which id the user shares what is on the screen. Each time it is looked at, the server is told whose link led
 * here; it takes that only with its token.
 */
export function useOwnShareId(
  { shareId, action, date, isCsd }: SharedLink,
  isLookedAt = true,
): string | undefined {
  const dispatch = useDispatch();
  const [ownShareId, setOwnShareId] = useState<string>();
  useEffect(() => {
    if (!isLookedAt) return undefined;
    const payload = { shareId, action, date, isCsd };
    const track = () =>
      dispatch({ type: 'user/setTrackShare', payload }).then(
        (answer) => setOwnShareId(answer?.shareId),
        () => {},
      );
    return eventBus.register('csrf', { callback: () => void track() });
  }, [dispatch, isLookedAt, shareId, action, date, isCsd]);
  return ownShareId;
}
