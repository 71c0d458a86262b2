import { dialogStack } from 'app/components/dialog/dialogStack';
import { Toast } from 'app/components/kit/Toast';
import { RequestError } from 'app/core/http/httpClient';
import { isO2OShopId } from 'app/core/http/shopId';
import { unlessLost } from 'app/core/http/unlessLost';
import type { Id } from 'app/core/id';
import type { Navigation } from 'app/core/navigation/navigation';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectRun, EffectsOf } from 'app/core/store/model';
import { promotionIdOf } from 'app/records/checkout/promotionChoice';
import type { CashierParams } from 'app/records/payment';
import { submitOrder } from 'app/services/checkout';
import type { OrderInHand } from './state';
import { amountDue, submissionOf } from './submission';

export interface SubmitActions {
  'preorder/onSubmitOrder': Action<{ params: { navigation: Navigation } }>;
}

/** Why the order can't be sent yet, and for how many seconds to say so. */
function whatIsWrong(order: OrderInHand): [string, number] | undefined {
  if (amountDue(order) <= 0) return ['下单失败，订单总金额必须大于0', 1];
  if (order.areaLimit) return ['该地区不在活动范围内', 1];
  if (!order.receiverInfo.id) return ['请选择收货地址', 1];
  if (order.stage === 1 && !order.preSaleNotifyMobile) return ['请输入尾款支付信息通知手机号', 1.5];
  return undefined;
}

const cashierParams = (order: OrderInHand, orderIds: CashierParams['orderIds']): CashierParams => ({
  orderIds,
  fee: amountDue(order),
  orderType: order.richSkusByShops.some(({ shop }) => isO2OShopId(shop.id)) ? 2 : 1,
  promotionId: promotionIdOf(order.promotionId),
  ...(order.stage === 1 && { stage: 1 }),
});

/** Sends the order, and leads to the cashier once it is placed. */
function* place(order: OrderInHand, receiverInfoId: Id, navigation: Navigation): EffectRun {
  yield* put({ type: 'preorder/setValue', payload: { buttonLoading: true } });
  try {
    const submission = submissionOf(order, receiverInfoId);
    const orderIds = yield* call(
      unlessLost,
      () => submitOrder(submission),
      () => undefined,
    );
    const params = orderIds && cashierParams(order, orderIds);
    yield* put({ type: 'preorder/setValue', payload: { placed: params ?? 'unknown' } });
    if (!params) return;
    // Whoever is still asked whether to leave has ordered by now.
    dialogStack.leave();
    if (order.scoreInfo?.usePoint) yield* put({ type: 'member/getUserMemberInfo' });
    yield* put({ type: 'cart/getCartCount' });
    yield* call(() => navigation.navigate('Cashier', params));
  } finally {
    yield* put({ type: 'preorder/setValue', payload: { buttonLoading: false } });
  }
}

export const submitEffects: EffectsOf<SubmitActions> = {
  /** Places the order once; from then on it only leads to the cashier. */
  *onSubmitOrder({ params: { navigation } }) {
    const order = yield* select(({ preorder }) => preorder);
    const { placed, receiverInfo, buttonLoading } = order;
    if (placed === 'unknown') return;
    if (placed) return void (yield* call(() => navigation.navigate('Cashier', placed)));
    const wrong = whatIsWrong(order);
    if (wrong) return Toast.info(...wrong);
    if (buttonLoading || !receiverInfo.id) return;
    try {
      yield* place(order, receiverInfo.id, navigation);
    } catch (failure) {
      // Its price has changed, or a sale has ended.
      const isRefusal = failure instanceof RequestError && failure.isRefusal;
      if (isRefusal) yield* put({ type: 'preorder/getPreOrder' });
      throw failure;
    }
  },
};
