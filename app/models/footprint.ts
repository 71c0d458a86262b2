import { formatDate } from 'app/core/format/date';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { BrowsingDay } from 'app/domain/footprint';
import { delBrowsingHistory, getBrowsingHistoryList } from 'app/services/footprint';

export type FootprintState = Record<never, never>;

export interface FootprintActions {
  'footprint/getHistory': Action<{ param: { begin: string; end: string } }, BrowsingDay[]>;
  /**
   * Deletes a single item from the browsing history. Note: without `itemId` and `date`, the whole history is deleted.
   */
  'footprint/delBrowsingHistory': Action<{ payload: { itemId?: Id; date?: number } }>;
}

export const footprint = createModel({
  namespace: 'footprint',
  state: {},
  effects: {
    getHistory: ({ param }) => call(getBrowsingHistoryList, param),
    *delBrowsingHistory({ payload: { itemId, date } }) {
      const day = date === undefined ? undefined : formatDate(date, 'Y-M-D');
      yield* call(delBrowsingHistory, { itemId, date: day });
    },
  },
});
