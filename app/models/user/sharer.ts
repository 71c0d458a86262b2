import { isWeb } from 'app/core/edition';
import { getStore, setStore } from 'app/core/storage/store';
import type { ShareInfo } from 'app/records/share';
import type { SharedLink } from './account';

/** Of an employee. */
const lastingId = /^U\d/;

/** Whose link led here: this time, or else the last. */
export async function sharerOf({ shareId, isCsd }: SharedLink): Promise<SharedLink> {
  if (isWeb && isCsd === 'true') await setStore('isCsd', isCsd);
  return {
    shareId: shareId || (await getStore('shareId')),
    isCsd: isCsd || (await getStore('isCsd')) || undefined,
  };
}

/** Visitors of the web edition come again without a link. */
export async function rememberSharer({ shareId = '' }: ShareInfo) {
  if (isWeb && lastingId.test(shareId)) await setStore('shareId', shareId);
}
