import { formatDate } from 'app/core/format/date';
import type { CatalogItem, Sku, SkuAttributeGroup } from './item';

/** An item that the user has viewed. */
export interface BrowsingRecord {
  date: number;
  viewedItem: {
    item: CatalogItem;
    /** The server sometimes sends a JSON string instead of an array. */
    skus?: Sku[] | string;
    groupedSkuAttrs?: SkuAttributeGroup[];
  };
}

/** The items viewed on one day, as an object whose only key is the date. */
export type BrowsingDay = Record<string, BrowsingRecord[]>;

const DAY_MS = 86_400_000;
const getStartOfDay = (time: number | string) => new Date(`${formatDate(time, 'Y-M-D')}T00:00`).getTime();

/** Heading of a day in the browsing history: "今天", "昨天", or the date. */
export function formatBrowsingDay(day: string, now = Date.now()): string {
  const daysAgo = Math.round((getStartOfDay(now) - getStartOfDay(day)) / DAY_MS);
  return ['今天', '昨天'][daysAgo] ?? formatDate(day, 'Y-M-D');
}

export const DAYS_PER_PAGE = 7;

/** First and last day of a page of the browsing history. Page 1 ends today. */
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
