import { channel } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { SeckillShow } from 'app/records/flashSale';

/** Of the sales at these hours of the day. */
export const getCurrentSeckllingList = (times: string) =>
  httpClient
    .get<SeckillShow>(url`/api/quorvel/seckill-promotion/shows/current`)
    .query({ times, channel })
    .body();
