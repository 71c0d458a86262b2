import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { RetailerRankInfo } from 'app/records/retailer';

/** Nothing for somebody who promotes nothing. */
export const loadRetailerInfo = () =>
  httpClient.get<RetailerRankInfo | undefined>(url`/api/quorvel/retailer/rank`).body();
