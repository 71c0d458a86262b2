import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { ShareInfo } from 'app/records/share';

/** Who came through nobody's share gets an empty answer. */
export async function setTrackShare({ shareId, isCsd = '' }: { shareId: string; isCsd?: string }) {
  const { body = {} } = await httpClient
    .post<ShareInfo | undefined>(url`/api/quorvel/share/track/v2`)
    .query(shareId ? { shareId, isCsd } : {});
  return body;
}
