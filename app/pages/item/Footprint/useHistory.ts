import type { ListViewProps } from 'app/components/list/ListView';
import { useDispatch } from 'app/core/store/hooks';
import { type BrowsingRecord, DAYS_OF_PAGE, daysOfPage, dayTitle } from 'app/records/footprint';
import { useCallback, useState } from 'react';

/** A record, and the day if it stands first under it. */
export interface Footprint extends BrowsingRecord {
  day: string;
  title?: string;
}

/** So many records fill a screen: a page that brings fewer is followed by the next. */
const SCREENFUL = 8;
const PAGES = 6;

const isSame = (one: BrowsingRecord, other: BrowsingRecord) =>
  one.date === other.date && one.viewedItem.item.id === other.viewedItem.item.id;

/** The rows that are left, each day's first with its title. */
const titled = (rows: readonly Footprint[]) =>
  rows.map((row, place) => ({
    ...row,
    title: row.day === rows[place - 1]?.day ? undefined : dayTitle(row.day),
  }));

export function useHistory() {
  const dispatch = useDispatch();
  const [today] = useState(Date.now);
  const [deleted, setDeleted] = useState<readonly BrowsingRecord[] | 'all'>([]);

  const loadPage: ListViewProps<Footprint>['onFetch'] = async ({ pageNo }, done, { oldRows = [] }) => {
    const days = await dispatch({ type: 'footprint/getHistory', param: daysOfPage(pageNo, today) });
    const rows = days.flatMap((group) =>
      Object.entries(group).flatMap(([day, records]) => records.map((record) => ({ ...record, day }))),
    );
    done({ data: rows, total: PAGES * DAYS_OF_PAGE }, oldRows.length + rows.length < SCREENFUL);
  };
  const withoutDeleted = useCallback(
    (rows: readonly Footprint[]) =>
      deleted === 'all' ? [] : titled(rows.filter((row) => !deleted.some((one) => isSame(one, row)))),
    [deleted],
  );
  const remove = async (row: BrowsingRecord) => {
    const payload = { itemId: row.viewedItem.item.id, date: row.date };
    await dispatch({ type: 'footprint/delBrowsingHistory', payload });
    setDeleted((before) => (before === 'all' ? before : [...before, row]));
  };
  const clear = async () => {
    await dispatch({ type: 'footprint/delBrowsingHistory', payload: {} });
    setDeleted('all');
  };
  return { loadPage, withoutDeleted, remove, clear };
}
