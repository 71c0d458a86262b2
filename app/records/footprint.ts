import { formatDate } from 'app/core/format/date';
import type { CatalogItem, Sku, SkuAttributeGroup } from './item';

/** An item that somebody looked at. */
export interface BrowsingRecord {
  date: number;
  viewedItem: {
    item: CatalogItem;
    /** Some servers send them as JSON text. */
    skus?: Sku[] | string;
    groupedSkuAttrs?: SkuAttributeGroup[];
  };
}

/** The records of one day under its date. */
export type BrowsingDay = Record<string, BrowsingRecord[]>;

const DAY_MS = 86_400_000;
const startOf = (time: number | string) => new Date(`${formatDate(time, 'Y-M-D')}T00:00`).getTime();

/** What a day is called today. */
export function dayTitle(day: string, now = Date.now()): string {
  const daysAgo = Math.round((startOf(now) - startOf(day)) / DAY_MS);
  return ['今天', '昨天'][daysAgo] ?? formatDate(day, 'Y-M-D');
}

export const DAYS_OF_PAGE = 7;

/** The days of a page: the first ends today, each further one before the last. */
export function daysOfPage(pageNo: number, today: number) {
  const daysBefore = (days: number) => {
    const date = new Date(today);
    date.setDate(date.getDate() - days);
    return formatDate(date, 'Y-M-D');
  };
  return { begin: daysBefore(pageNo * DAYS_OF_PAGE - 1), end: daysBefore((pageNo - 1) * DAYS_OF_PAGE) };
}
