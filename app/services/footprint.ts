import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { BrowsingDay } from 'app/domain/footprint';

/** Items viewed between two days, newest first. Both days are included, in the form "YYYY-MM-DD". */
export const getBrowsingHistoryList = (query: { begin: string; end: string }) =>
  httpClient.get<BrowsingDay[]>(url`/api/quorvel/browsing/item`).query(query).list();

/** Deletes the items of a day, or a single item. Note: without `date` and `itemId`, the whole history is deleted. */
export const delBrowsingHistory = (query: { date?: string; itemId?: Id }) =>
  httpClient.delete(url`/api/quorvel/browsing/item`).query(query).succeeded();
