import { getRecordIfId, type Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { OrderCount, ShopOrderDetail } from 'app/domain/order';
import type { CommentTag } from 'app/domain/review';
import type { RootState } from 'app/models';
import { type AfterSaleActions, afterSaleEffects } from './order/afterSales';
import { type OrderChangeActions, orderChangeEffects } from './order/changes';
import { type OrderQueryActions, orderQueryEffects } from './order/queries';
import { type OwnReviewActions, ownReviewEffects } from './order/reviews';
import { type SellerOrderActions, sellerOrderEffects } from './order/sellerChanges';
import { type OrderTrackingActions, orderTrackingEffects } from './order/tracking';

export interface OrderState {
  /** The order that was loaded last. Read it with `selectOrder`. */
  orderDetail?: ShopOrderDetail;
  orderCount: Partial<OrderCount>;
  /**
   * Orders with a change in flight. Their buttons are disabled on all screens, to prevent a second change or a payment.
   */
  pendingOrderIds: readonly Id[];
  /** Tags that the user can select for the review they are writing. */
  commentsTagsList: CommentTag[];
  /** Names of carriers by their code. */
  expressCompaniesMap: Record<string, string>;
}

export interface OrderActions
  extends OrderQueryActions,
    OrderChangeActions,
    OrderTrackingActions,
    AfterSaleActions,
    OwnReviewActions,
    SellerOrderActions {
  'order/success': Action<{ payload: Partial<OrderState> }>;
  'order/setBusy': Action<{ orderId: Id; isBusy: boolean }>;
}

/**
 * Returns the order that was loaded last, or undefined if it has another ID. Otherwise a screen could show another
 * order above its own buttons.
 */
export const selectOrder = ({ order }: Pick<RootState, 'order'>, orderId: Id) =>
  getRecordIfId(order.orderDetail, orderId, (detail) => detail?.shopOrder?.id);

export const order = createModel({
  namespace: 'order',
  state: { orderCount: {}, pendingOrderIds: [], commentsTagsList: [], expressCompaniesMap: {} },
  reducers: {
    success: (state, { payload }) => withStructuralSharing(state, { ...state, ...payload }),
    setBusy: (state, { orderId, isBusy }) => {
      const others = state.pendingOrderIds.filter((id) => id !== orderId);
      return { ...state, pendingOrderIds: isBusy ? [...others, orderId] : others };
    },
  },
  effects: {
    ...orderQueryEffects,
    ...orderChangeEffects,
    ...orderTrackingEffects,
    ...afterSaleEffects,
    ...ownReviewEffects,
    ...sellerOrderEffects,
  },
  latest: [
    'getOrderDetail',
    'getOrderCount',
    'getRefundPreview',
    'getCommentsTagsList',
    'getOrderAllocation',
  ],
  retryUntilLoaded: ['getOrderCount'],
  keepOnAccountChange: ['expressCompaniesMap'],
});
