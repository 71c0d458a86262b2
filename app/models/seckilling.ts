import { parseJson } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { SeckillShow } from 'app/domain/flashSale';
import { getSeckillingList } from 'app/services/seckilling';
import { getDiffTime } from 'app/services/system';

export interface SeckillingState {
  /** Today's flash sales, without empty ones. */
  shows: SeckillShow[];
  /** Start of the selected sale. */
  activeTime: number;
  /** Clock offset for countdowns, see `getDiffTime`. */
  diffTime: number;
  /** The start times that were requested last. */
  times?: SaleTimes;
}

export interface SeckillingActions {
  /**
   * Loads the sales that start at these times. If omitted, uses the times of the previous call. In links, the times are
   * a JSON string.
   */
  'seckilling/getSeckillingList': Action<{ payload: { times?: SaleTimes } }>;
  'seckilling/setActiveTime': Action<{ payload: { activeTime: number } }>;
  'seckilling/resetListModelState': Action;
  /**
   * Removes sales that have ended. Needed if the server returns no sales, because then the old ones stay in the list.
   */
  'seckilling/endShows': Action<{ now: number }>;
  'seckilling/success': Action<{ payload: Partial<SeckillingState> }>;
}

export type SaleTimes = readonly (number | string)[] | string;

const initialSales: SeckillingState = { shows: [], activeTime: 0, diffTime: 0 };

async function loadSales(times: SaleTimes | undefined) {
  const [shows, diffTime] = await Promise.all([
    getSeckillingList(parseJson<readonly (number | string)[]>(times, [])),
    getDiffTime(),
  ]);
  return { shows: shows.filter(({ items }) => items?.length), diffTime };
}

export const seckilling = createModel({
  namespace: 'seckilling',
  state: initialSales,
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
    endShows: (state, { now }) => ({
      ...state,
      shows: state.shows.filter(({ firstEndAt }) => firstEndAt > now),
    }),
    setActiveTime: (state, { payload }) => ({ ...state, ...payload }),
    resetListModelState: ({ times }) => ({ ...initialSales, times }),
  },
  effects: {
    *getSeckillingList({ payload }) {
      const times = payload.times ?? (yield* select(({ seckilling }) => seckilling.times));
      const response = yield* call(loadSales, times);
      if (response.shows.length > 0)
        yield* put({ type: 'seckilling/success', payload: { ...response, times } });
      else yield* put({ type: 'seckilling/endShows', now: Date.now() - response.diffTime });
    },
  },
  latest: ['getSeckillingList'],
  keepOnAccountChange: ['times'],
});
