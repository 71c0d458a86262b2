import { channel } from 'app/core/edition';
import type { Fen } from 'app/core/format/money';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';

export interface SeckillItem {
  item: { id: Id; name?: string; highPrice?: Fen; listMainImage?: string };
  promotionPrice: Fen;
  /** 1: the sale hasn't begun. */
  promotionStatus?: number | string;
  /** What operators let people guess until then, such as "1?99". */
  seckillInfo?: { warmPrice?: string };
}

/** The flash sale that runs now, or else the next one. */
export interface SeckillShow {
  items?: SeckillItem[];
  isCurrent: boolean;
  /** When the next one begins. */
  time: number;
  /** When the running one ends. */
  firstEndAt: number;
}

/** Of the sales at these hours of the day. */
export const getCurrentSeckllingList = (times: string) =>
  httpClient
    .get<SeckillShow>(url`/api/quorvel/seckill-promotion/shows/current`)
    .query({ times, channel })
    .body();
