import type { ListViewProps } from 'app/components/list/ListView';
import { type ListViewRef, useRestart } from 'app/components/list/usePager';
import { useDispatch } from 'app/core/store/hooks';
import { useToday } from 'app/core/useToday';
import { type BrowsingRecord, DAYS_OF_PAGE, daysOfPage, dayTitle } from 'app/records/footprint';
import { useRef } from 'react';

/** A record, and the day if it stands first under it. */
export interface Footprint extends BrowsingRecord {
  day: string;
  title?: string;
}

/** So many records fill a screen: until then, and after days without any, the next page follows at once. */
const SCREENFUL = 8;
const PAGES = 6;

/** The rows, each day's first with its title. */
export const titled = (rows: readonly Footprint[]) =>
  rows.map((row, place) => ({
    ...row,
    title: row.day === rows[place - 1]?.day ? undefined : dayTitle(row.day),
  }));

export function useHistory() {
  const dispatch = useDispatch();
  const today = useToday();
  const list = useRef<ListViewRef<Footprint>>(null);
  useRestart(list, today);

  const loadPage: ListViewProps<Footprint>['onFetch'] = async ({ pageNo }, done, { oldRows = [] }) => {
    const days = await dispatch({ type: 'footprint/getHistory', param: daysOfPage(pageNo, today.getTime()) });
    const rows = days.flatMap((group) =>
      Object.entries(group).flatMap(([day, records]) => records.map((record) => ({ ...record, day }))),
    );
    const isFollowed = rows.length === 0 || oldRows.length + rows.length < SCREENFUL;
    done({ data: rows, total: PAGES * DAYS_OF_PAGE }, isFollowed);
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
