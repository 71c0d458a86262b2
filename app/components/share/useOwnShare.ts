import { eventBus } from 'app/core/eventBus';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { ShareInfo } from 'app/domain/share';
import type { SharedLink } from 'app/models/user/account';
import { useEffect, useState } from 'react';

/**
 * Loads the data for links with which the user shares this screen. The request also tells the server whose link has
 * brought the user here, so it is sent whenever the screen becomes visible, but not before there is a CSRF token. After
 * a login it is repeated, because users have another ID than guests.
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
 * Returns the share ID for the user's own links. A seller's ID never changes, so the last known one is used until
 * `ownShare` has loaded: a link without the ID earns no commission.
 */
export const useOwnShareId = (ownShare: ShareInfo | undefined): string | undefined => {
  const sellerId = useAppState(({ user }) =>
    user.isBuildState && !user.isNormal ? user.shareInfo?.shareId : undefined,
  );
  return ownShare?.shareId || sellerId;
};
