import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { Bill, BillQuery, WalletLogQuery } from 'app/domain/bill';
import type { Paging } from 'app/domain/paging';
import { getBills, getPayCommissionBills, getWithdrawBills } from 'app/services/bill';

export type BillState = Record<never, never>;

export interface BillActions {
  'bill/getBills': Action<{ payload: BillQuery }, Paging<Bill>>;
  'bill/getPayCommissionBills': Action<{ payload: BillQuery }, Paging<Bill>>;
  'bill/getWithdrawBills': Action<{ payload: WalletLogQuery }, Paging<Bill>>;
}

export const bill = createModel({
  namespace: 'bill',
  state: {},
  effects: {
    getBills: ({ payload }) => call(getBills, payload),
    getPayCommissionBills: ({ payload }) => call(getPayCommissionBills, payload),
    getWithdrawBills: ({ payload }) => call(getWithdrawBills, payload),
  },
});
