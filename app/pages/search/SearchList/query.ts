import type { SearchQuery } from 'app/domain/search';

const SEPARATOR = '_';

export const hasKey = (keys: string | undefined, key: string) => !!keys?.split(SEPARATOR).includes(key);

/** Adds a key to the end of a list joined by "_", or removes it if it is in there. */
export function toggleKey(keys: string | undefined, key: string): string | undefined {
  const list = keys ? keys.split(SEPARATOR) : [];
  const next = list.includes(key) ? list.filter((other) => other !== key) : [...list, key];
  return next.join(SEPARATOR) || undefined;
}

/** Clears all filters when it is merged into a query. */
export const noFilters = {
  p_f: undefined,
  p_t: undefined,
  fcid: undefined,
  bids: undefined,
  pids: undefined,
  bcids: undefined,
  attrs: undefined,
  stock_f: undefined,
} satisfies SearchQuery;

export const PRICE_UP = '1_0_0_0_0';
export const PRICE_DOWN = '2_0_0_0_0';

export const sortTabs = [
  { label: '综合', sorts: ['0_0_0_0_0'] },
  { label: '评价', sorts: ['0_0_0_0_2'] },
  { label: '销量', sorts: ['0_0_2_0_0'] },
  { label: '价格', sorts: [PRICE_UP, PRICE_DOWN] },
] as const;

type SortTab = (typeof sortTabs)[number];

export const isCurrentTab = ({ sorts }: SortTab, sort: string = sortTabs[0].sorts[0]) =>
  sorts.some((code) => code === sort);

/** Returns the sort order to use when a tab is pressed. Pressing 价格 again reverses the order. */
export const getNextSort = ({ sorts }: SortTab, sort?: string): string =>
  sorts.find((code, index) => code !== sort && (index === 0 || sorts[0] === sort)) ?? sorts[0];
