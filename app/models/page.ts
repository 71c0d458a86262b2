import { parseJson } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ConfigEntry } from 'app/domain/configuration';
import { getPageData } from 'app/services/page';

/** A landing page. Each of its sections is a setting that operators can change. */
export interface PageState {
  /** Sections of the page from top to bottom. Positions without a section are undefined. */
  dutyFreePageData: (ConfigEntry | undefined)[];
}

export interface PageActions {
  'page/getDutyFree': Action<{ payload: { type: string } }>;
  'page/getDutyFreeSuccess': Action<{ payload: PageState }>;
}

export const page = createModel({
  namespace: 'page',
  state: { dutyFreePageData: [] },
  reducers: {
    getDutyFreeSuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getDutyFree({ payload: { type } }) {
      const dutyFreePageData: PageState['dutyFreePageData'] = [];
      for (const entry of Object.values(yield* call(getPageData, type))) {
        const position = Number.parseInt(parseJson<{ sort?: string }>(entry?.value, {}).sort ?? '', 10);
        if (position > 0) dutyFreePageData[position - 1] = entry;
      }
      yield* put({ type: 'page/getDutyFreeSuccess', payload: { dutyFreePageData } });
    },
  },
  latest: ['getDutyFree'],
  keepOnAccountChange: 'all',
});
