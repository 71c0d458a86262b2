import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Article } from 'app/records/article';

/** The articles with these ids; one that doesn't exist may leave a gap. */
export const getHomeDetails = (ids: Id | readonly Id[]) =>
  httpClient
    .get<(Article | null)[] | undefined>(url`/api/quorvel/article/ids/${[ids].flat().join(',')}`)
    .body();
