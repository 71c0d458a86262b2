import { flashSaleChannel } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { SeckillShow } from 'app/domain/flashSale';

/** "8:00" as "08:00" and "24:00" as "00:00". */
export function formatClockTime(time: number | string): string {
  const [hour, ...rest] = String(time).split(':');
  return [String(Number(hour) % 24), ...rest].map((part) => part.padStart(2, '0')).join(':');
}

/** The sales that begin at these times of the day. */
export const getSeckillingList = (times: readonly (number | string)[]) =>
  httpClient
    .get<SeckillShow[]>(url`/api/quorvel/seckill-promotion/shows`)
    .query({ times: times.map(formatClockTime).join(','), channel: flashSaleChannel })
    .list();

/** Of the sales at these hours of the day. */
export const getCurrentSeckllingList = (times: string) =>
  httpClient
    .get<SeckillShow>(url`/api/quorvel/seckill-promotion/shows/current`)
    .query({ times, channel: flashSaleChannel })
    .body();
