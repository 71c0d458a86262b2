import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { BrowsingDay } from 'app/domain/footprint';

/** Days as "YYYY-MM-DD", both included; the newest comes first. */
export const getBrowsingHistoryList = (query: { begin: string; end: string }) =>
  httpClient.get<BrowsingDay[]>(url`/api/quorvel/browsing/item`).query(query).list();

/** Without a day and an item the whole history goes. */
export const delBrowsingHistory = (query: { date?: string; itemId?: Id }) =>
  httpClient.delete(url`/api/quorvel/browsing/item`).query(query).succeeded();
