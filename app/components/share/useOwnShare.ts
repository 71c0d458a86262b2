import { eventBus } from 'app/core/eventBus';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ShareInfo } from 'app/domain/share';
import type { SharedLink } from 'app/models/user/account';
import { useEffect, useState } from 'react';

/**
 * What the user's own shares of the screen carry, once it is known. Each time it is looked at, the server is told whose
 * link led here; it takes that only with its token. Who logs in to share has another id than the guest before.
 */
export function useOwnShare(
  { shareId, action, date, isCsd }: SharedLink,
  isVisible = true,
): ShareInfo | undefined {
  const dispatch = useDispatch();
  const [ownShare, setOwnShare] = useState<ShareInfo>();
  const userId = useAppState(({ user }) => (user.authStatus === 'unknown' ? undefined : user.userId));
  useEffect(() => {
    if (!isVisible || userId === undefined) return undefined;
    let isLatest = true;
    const payload = shareId ? { shareId, action, date, isCsd } : {};
    const sendShare = () =>
      dispatch({ type: 'user/setTrackShare', payload }).then(
        (response) => isLatest && setOwnShare(response),
        () => {},
      );
    const stop = eventBus.register('csrf', { callback: () => void sendShare() });
    return () => {
      isLatest = false;
      stop();
    };
  }, [dispatch, isVisible, userId, shareId, action, date, isCsd]);
  return ownShare;
}

/**
 * The share id for the user's own links. A seller's id never changes, so the last known one is used while tracking is
 * pending or has failed: a link without it earns no commission.
 */
export const useOwnShareId = (ownShare: ShareInfo | undefined): string | undefined => {
  const sellerId = useAppState(({ user }) =>
    user.isBuildState && !user.isNormal ? user.shareInfo?.shareId : undefined,
  );
  return ownShare?.shareId || sellerId;
};
