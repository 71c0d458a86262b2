import { isWeb } from 'app/core/edition';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import { call, putAndWait } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import type { ShareInfo } from 'app/domain/share';
import type { SharedLink } from './account';

/** Matches the share IDs of employees. */
const EMPLOYEE_SHARE_ID = /^U\d/;

/** Returns the share link that the user came through now, or the last one as a fallback. */
export function* resolveSharer({ shareId, isCsd }: SharedLink): SagaGenerator<SharedLink> {
  if (isWeb && isCsd === 'true') yield* call(() => setStore('isCsd', isCsd));
  const isStored = !shareId && (yield* call(() => getStore('shareId'))) !== '';
  // The stored share ID may belong to a user whose session has expired. The login check then deletes it.
  if (isStored) yield* putAndWait({ type: 'user/checkLogin' });
  return {
    shareId: shareId || (yield* call(() => getStore('shareId'))),
    // `isCsd` says that customer service has sent the link. Their links open only the website, not the app.
    isCsd: isWeb ? isCsd || (yield* call(() => getStore('isCsd'))) : '',
  };
}

/** Web visitors often come back without the share link, so remember which employee referred them. */
export async function storeSharer({ shareId = '' }: ShareInfo) {
  if (isWeb && EMPLOYEE_SHARE_ID.test(shareId)) await setStore('shareId', shareId);
}
