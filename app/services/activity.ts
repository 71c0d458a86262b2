import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { ShareInfo } from 'app/records/share';

export const setTrackShare = ({ shareId, isCsd = '' }: { shareId: string; isCsd?: string }) =>
  httpClient
    .post<ShareInfo>(url`/api/quorvel/share/track/v2`)
    .query(shareId ? { shareId, isCsd } : {})
    .body();
