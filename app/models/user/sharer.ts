import { isWeb } from 'app/core/edition';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import { call, putAndWait } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import type { ShareInfo } from 'app/domain/share';
import type { SharedLink } from './account';

/** Of an employee. */
const EMPLOYEE_SHARE_ID = /^U\d/;

/** Whose link led here: this time, or else the last. */
export function* resolveSharer({ shareId, isCsd }: SharedLink): SagaGenerator<SharedLink> {
  if (isWeb && isCsd === 'true') yield* call(() => setStore('isCsd', isCsd));
  const isStored = !shareId && (yield* call(() => getStore('shareId'))) !== '';
  // It may be the own id of a member whose login has run out, and goes as soon as that is known.
  if (isStored) yield* putAndWait({ type: 'user/checkLogin' });
  return {
    shareId: shareId || (yield* call(() => getStore('shareId'))),
    // Only pages of the website are opened from the customer-service desk.
    isCsd: isWeb ? isCsd || (yield* call(() => getStore('isCsd'))) : '',
  };
}

/** Visitors of the web edition come again without a link. */
export async function storeSharer({ shareId = '' }: ShareInfo) {
  if (isWeb && EMPLOYEE_SHARE_ID.test(shareId)) await setStore('shareId', shareId);
}
