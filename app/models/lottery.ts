import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { DrawnPrizeRecord, LotteryPromotion } from 'app/domain/lottery';
import type { Paging } from 'app/domain/paging';
import { getPrizeInfo, getPrizeList } from 'app/services/lottery';

export type LotteryState = Record<never, never>;

/** The payload of these actions is the ID of the lottery's promotion. */
export interface LotteryActions {
  'lottery/getPrizeInfo': Action<{ payload: Id }, LotteryPromotion>;
  'lottery/getPrizeList': Action<{ payload: Id }, Paging<DrawnPrizeRecord>>;
}

export const lottery = createModel({
  namespace: 'lottery',
  state: {},
  effects: {
    getPrizeInfo: ({ payload }) => call(getPrizeInfo, payload),
    getPrizeList: ({ payload }) => call(getPrizeList, payload),
  },
});
