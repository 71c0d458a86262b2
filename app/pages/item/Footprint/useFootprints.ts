import type { ListViewProps } from 'app/components/list/ListView';
import { type ListViewRef, useRefreshOnChange } from 'app/components/list/usePager';
import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { type BrowsingRecord, DAYS_PER_PAGE, formatBrowsingDay, getPagePeriod } from 'app/domain/footprint';
import { useRef } from 'react';

/** An item that the user has viewed. Only the first one of each day has a `title`. */
export interface Footprint extends BrowsingRecord {
  day: string;
  title?: string;
}

/** Number of rows that fill a screen. A shorter list can't be scrolled, so the next page loads immediately. */
const ROWS_PER_SCREEN = 8;
/** The history ends after six pages of seven days each. */
const MAX_PAGES = 6;

/** Sets the `title` of the first row of each day. */
export const withDayTitles = (rows: readonly Footprint[]) =>
  rows.map((row, index) => ({
    ...row,
    title: row.day === rows[index - 1]?.day ? undefined : formatBrowsingDay(row.day),
  }));

export function useFootprints() {
  const dispatch = useDispatch();
  const today = useToday();
  const list = useRef<ListViewRef<Footprint>>(null);
  useRefreshOnChange(list, today);

  const loadPage: ListViewProps<Footprint>['onFetch'] = async ({ pageNo }, done, { oldRows = [] }) => {
    const days = await dispatch({
      type: 'footprint/getHistory',
      param: getPagePeriod(pageNo, today.getTime()),
    });
    const rows = days.flatMap((group) =>
      Object.entries(group).flatMap(([day, records]) => records.map((record) => ({ ...record, day }))),
    );
    const loadNextPage = rows.length === 0 || oldRows.length + rows.length < ROWS_PER_SCREEN;
    done({ data: rows, total: MAX_PAGES * DAYS_PER_PAGE }, loadNextPage);
  };
  const remove = async (row: Footprint) => {
    const payload = { itemId: row.viewedItem.item.id, date: row.date };
    await dispatch({ type: 'footprint/delBrowsingHistory', payload });
    list.current?.remove(row);
  };
  const clear = async () => {
    await dispatch({ type: 'footprint/delBrowsingHistory', payload: {} });
    await list.current?.refresh();
  };
  return { list, loadPage, remove, clear };
}
