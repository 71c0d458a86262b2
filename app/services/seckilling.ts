import { flashSaleChannel } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { SeckillShow } from 'app/domain/flashSale';

/** Converts times to the server's format, such as "8:00" to "08:00" and "24:00" to "00:00". */
export function formatClockTime(time: number | string): string {
  const [hour, ...rest] = String(time).split(':');
  return [String(Number(hour) % 24), ...rest].map((part) => part.padStart(2, '0')).join(':');
}

/** Flash sales that start at the given times of the day. */
export const getSeckillingList = (times: readonly (number | string)[]) =>
  httpClient
    .get<SeckillShow[]>(url`/api/quorvel/seckill-promotion/shows`)
    .query({ times: times.map(formatClockTime).join(','), channel: flashSaleChannel })
    .list();

/** The flash sale that is running now, out of those that start at the given times. */
export const getCurrentSeckllingList = (times: string) =>
  httpClient
    .get<SeckillShow>(url`/api/quorvel/seckill-promotion/shows/current`)
    .query({ times, channel: flashSaleChannel })
    .body();
