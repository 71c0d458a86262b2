import { type Id, recordFor } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { RootState } from 'app/models';
import type { PageQuery, Paging } from 'app/records/paging';
import type { SellerOrder, SellerRefund, SettleMemberReward, SoldRequestRow } from 'app/records/sale';
import { getShopRewardRefunds, getShopRewards } from 'app/services/income';
import * as service from 'app/services/sales';

export interface SalesState {
  /** What the shop loaded last of its orders and requests. Screens ask for theirs with the two below. */
  orderDetail?: SellerOrder;
  refundDetail?: SellerRefund;
}

export interface SalesActions {
  'seller/getSellerOrderPaging': Action<{ params: service.SoldOrdersQuery }, Paging<SellerOrder>>;
  'seller/getSellerOrderDetail': Action<{ payload: { orderId: Id } }>;
  /** Answers whether it is kept. */
  'seller/addRemark': Action<{ payload: { orderId: Id; remark: string } }, boolean>;
  'seller/getSellerRefundPaging': Action<{ params: service.SoldRequestsQuery }, Paging<SoldRequestRow>>;
  'seller/getRefundDetail': Action<{ payload: { afterSaleId: Id } }>;
  /** What new members brought, and what refunds took back of it. */
  'seller/getSellerShareOrderList': Action<{ params: PageQuery }, Paging<SettleMemberReward>>;
  'seller/getSellerRefundsOrderList': Action<{ params: PageQuery }, Paging<SettleMemberReward>>;
}

export const soldOrderFor = ({ seller }: Pick<RootState, 'seller'>, orderId: Id) =>
  recordFor(seller.orderDetail, orderId, (detail) => detail?.shopOrder?.id);

export const soldRequestFor = ({ seller }: Pick<RootState, 'seller'>, afterSaleId: Id) =>
  recordFor(seller.refundDetail, afterSaleId, (detail) => detail?.afterSale?.id);

export const salesEffects: EffectsOf<SalesActions> = {
  getSellerOrderPaging: ({ params }) => call(service.getSellerOrderPaging, params),
  *getSellerOrderDetail({ payload: { orderId } }) {
    const orderDetail = yield* call(service.getSellerOrderDetail, orderId);
    yield* put({ type: 'seller/success', payload: { orderDetail } });
  },
  addRemark: ({ payload }) => call(service.addRemark, payload),
  getSellerRefundPaging: ({ params }) => call(service.getSellerRefundPaging, params),
  *getRefundDetail({ payload: { afterSaleId } }) {
    const refundDetail = yield* call(service.getSellerRefundDetail, afterSaleId);
    yield* put({ type: 'seller/success', payload: { refundDetail } });
  },
  getSellerShareOrderList: ({ params }) => call(getShopRewards, params),
  getSellerRefundsOrderList: ({ params }) => call(getShopRewardRefunds, params),
};
