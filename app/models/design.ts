import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { DrawnPrizeRecord, LotteryDrawResult, PrizeClaim } from 'app/domain/lottery';
import type { Paging } from 'app/domain/paging';
import { getMyPrizeRecord, getPrizeResult, receiverPrizes } from 'app/services/lottery';

export type DesignState = Record<never, never>;

/** The lotteries on campaign pages. */
export interface DesignActions {
  'design/getPrizeResult': Action<{ payload: { promotionId: Id } }, LotteryDrawResult>;
  'design/getMyPrizeRecord': Action<{ payload: { promotionId: Id } }, Paging<DrawnPrizeRecord>>;
  'design/receiverPrizes': Action<{ payload: PrizeClaim }>;
}

export const design = createModel({
  namespace: 'design',
  state: {},
  effects: {
    *getPrizeResult({ payload: { promotionId } }) {
      return (yield* call(getPrizeResult, promotionId)) ?? {};
    },
    getMyPrizeRecord: ({ payload: { promotionId } }) => call(getMyPrizeRecord, promotionId),
    receiverPrizes: ({ payload }) => call(receiverPrizes, payload),
  },
  leading: ['receiverPrizes'],
});
