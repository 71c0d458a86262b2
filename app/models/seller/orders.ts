import { getRecordIfId, type Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { PageQuery, Paging } from 'app/domain/paging';
import type { SellerOrder, SellerRefund, SellerRefundRow, SettleMemberReward } from 'app/domain/sellerOrder';
import type { RootState } from 'app/models/index';
import { getShopRewardRefunds, getShopRewards } from 'app/services/income';
import * as service from 'app/services/sellerOrders';

export interface SellerOrdersState {
  /**
   * The order and the refund request that were loaded last. Read them with `selectSellerOrder` and
   * `selectSellerRefund`, which return undefined if the ID is another one.
   */
  orderDetail?: SellerOrder;
  refundDetail?: SellerRefund;
}

export interface SellerOrdersActions {
  'seller/getSellerOrderPaging': Action<{ params: service.SellerOrdersQuery }, Paging<SellerOrder>>;
  'seller/getSellerOrderDetail': Action<{ payload: { orderId: Id } }>;
  /** Resolves to whether the note was saved. */
  'seller/addRemark': Action<{ payload: { orderId: Id; remark: string } }, boolean>;
  'seller/getSellerRefundPaging': Action<{ params: service.SellerRefundsQuery }, Paging<SellerRefundRow>>;
  'seller/getRefundDetail': Action<{ payload: { afterSaleId: Id } }>;
  /** The seller's rewards for new members. */
  'seller/getSellerShareOrderList': Action<{ params: PageQuery }, Paging<SettleMemberReward>>;
  /** Deductions from the rewards for new members, because their orders were refunded. */
  'seller/getSellerRefundsOrderList': Action<{ params: PageQuery }, Paging<SettleMemberReward>>;
}

export const selectSellerOrder = ({ seller }: Pick<RootState, 'seller'>, orderId: Id) =>
  getRecordIfId(seller.orderDetail, orderId, (detail) => detail?.shopOrder?.id);

export const selectSellerRefund = ({ seller }: Pick<RootState, 'seller'>, afterSaleId: Id) =>
  getRecordIfId(seller.refundDetail, afterSaleId, (detail) => detail?.afterSale?.id);

export const sellerOrdersEffects: EffectsOf<SellerOrdersActions> = {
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
