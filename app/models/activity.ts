import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ActivityRow } from 'app/domain/activity';
import type { ShopOrderDetail } from 'app/domain/order';
import type { PageQuery, Paging } from 'app/domain/paging';
import {
  getActivitCount,
  getPersonOrderList,
  getPersonPreSaleList,
  getPersonSeckillList,
} from 'app/services/activity';

/** Number of the user's bookings, presale orders and flash sales. */
export interface ActivityState {
  preBookTotal: number;
  preSaleTotal: number;
  seckillTotal: number;
}

export interface ActivityActions {
  'activity/getActivitCount': Action;
  'activity/getPersonPreBookList': Action<{ param: Required<PageQuery> }, Paging<ActivityRow>>;
  'activity/getPersonPreSaleList': Action<{ param: Required<PageQuery> }, Paging<ShopOrderDetail>>;
  'activity/getPersonSeckillList': Action<{ param: Required<PageQuery> }, Paging<ActivityRow>>;
  'activity/success': Action<{ payload: Partial<ActivityState> }>;
}

const store = (payload: Partial<ActivityState>) => put({ type: 'activity/success', payload });

export const activity = createModel({
  namespace: 'activity',
  state: { preBookTotal: 0, preSaleTotal: 0, seckillTotal: 0 },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getActivitCount() {
      const { bookingCount = 0, presaleCount = 0, seckillCount = 0 } = yield* call(getActivitCount);
      yield* store({ preBookTotal: bookingCount, preSaleTotal: presaleCount, seckillTotal: seckillCount });
    },
    *getPersonPreBookList({ param }) {
      const page = yield* call(getPersonOrderList, param);
      yield* store({ preBookTotal: page.total });
      return page;
    },
    *getPersonPreSaleList({ param }) {
      const page = yield* call(getPersonPreSaleList, param);
      yield* store({ preSaleTotal: page.total });
      return page;
    },
    *getPersonSeckillList({ param }) {
      const page = yield* call(getPersonSeckillList, param);
      yield* store({ seckillTotal: page.total });
      return page;
    },
  },
  latest: ['getActivitCount'],
});
