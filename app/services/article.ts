import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Article } from 'app/records/article';

/** The articles with these ids, as far as they exist. */
export const getHomeDetails = (ids: Id | readonly Id[]) =>
  httpClient.get<Article[]>(url`/api/quorvel/article/ids/${[ids].flat().join(',')}`).list();
