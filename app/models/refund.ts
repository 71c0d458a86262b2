import { getRecordIfId, type Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, refreshInBackground } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { AfterSaleRecord, AfterSaleRow } from 'app/domain/afterSale';
import type { Paging } from 'app/domain/paging';
import type { RootState } from 'app/models';
import * as service from 'app/services/afterSale';
import { type SellerDecisionActions, sellerDecisionEffects } from './refund/sellerDecisions';

export interface RefundState {
  /** The refund request that was loaded last. Read it with `selectRefund`. */
  refundDetail?: AfterSaleRecord;
}

export interface RefundActions extends SellerDecisionActions {
  'refund/getRefundDetailSuccess': Action<{ payload: RefundState }>;
  'refund/getRefundList': Action<{ param: service.RefundListQuery }, Paging<AfterSaleRow>>;
  'refund/getRefundDetail': Action<{ afterSaleId: Id }>;
  'refund/cancelRefund': Action<{ afterSaleId: Id }>;
}

/** Returns the loaded refund request if it has this ID. */
export const selectRefund = ({ refund }: Pick<RootState, 'refund'>, afterSaleId: Id) =>
  getRecordIfId(refund.refundDetail, afterSaleId, (detail) => detail?.afterSale?.id);

export const refund = createModel({
  namespace: 'refund',
  state: {},
  reducers: {
    getRefundDetailSuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    ...sellerDecisionEffects,
    getRefundList: ({ param }) => call(service.getRefundList, param),
    *getRefundDetail({ afterSaleId }) {
      const refundDetail = yield* call(service.getRefundDetail, afterSaleId);
      yield* put({ type: 'refund/getRefundDetailSuccess', payload: { refundDetail } });
    },
    *cancelRefund({ afterSaleId }) {
      yield* call(service.cancelRefund, afterSaleId);
      yield* refreshInBackground({ type: 'order/getOrderCount' });
    },
  },
  latest: ['getRefundDetail', 'previewSellerRefundOrder'],
});
