import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';

const USES = { share: '1', download: '2' } as const;

/** Counts that a promotion material was shared or downloaded. */
export const countMaterialUse = (id: Id, use: keyof typeof USES) =>
  httpClient.get(url`/api/quorvel/material/updateNum`).query({ id, numFlag: USES[use] });
