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
const getStartOfDay = (time: number | string) => new Date(`${formatDate(time, 'Y-M-D')}T00:00`).getTime();

/** What a day is called today. */
export function formatBrowsingDay(day: string, now = Date.now()): string {
  const daysAgo = Math.round((getStartOfDay(now) - getStartOfDay(day)) / DAY_MS);
  return ['今天', '昨天'][daysAgo] ?? formatDate(day, 'Y-M-D');
}

export const DAYS_PER_PAGE = 7;

/** The days of a page: the first ends today, each further one before the last. */
export function getPagePeriod(pageNo: number, today: number) {
  const formatDayBefore = (days: number) => {
    const date = new Date(today);
    date.setDate(date.getDate() - days);
    return formatDate(date, 'Y-M-D');
  };
  return {
    begin: formatDayBefore(pageNo * DAYS_PER_PAGE - 1),
    end: formatDayBefore((pageNo - 1) * DAYS_PER_PAGE),
  };
}
