import { alert } from 'app/components/dialog/alertDialog';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { Toast } from 'app/components/overlay/Toast';
import { eventBus } from 'app/core/eventBus';
import { formatGoodName } from 'app/core/format/text';
import { RequestError } from 'app/core/http/httpClient';
import { pendingWrites } from 'app/core/http/pendingWrites';
import { isO2OShopId } from 'app/core/http/shopId';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import type { Navigation } from 'app/core/navigation/navigation';
import { isRouteVisible } from 'app/core/navigation/state';
import type { Action } from 'app/core/store/action';
import { cancelIfAccountChanged } from 'app/core/store/effectOrigin';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import { promotionIdOf } from 'app/domain/checkout/promotionChoice';
import type { CashierParams } from 'app/domain/payment';
import type { RootState } from 'app/models';
import { submitOrder } from 'app/services/checkout';
import { getInvoiceList } from 'app/services/invoice';
import type { DraftOrder, SubmissionResult } from './state';
import { createSubmission, getAmountDue } from './submission';

export interface SubmitActions {
  'preorder/onSubmitOrder': Action<{ params: OrderScreen }>;
  /**
   * Removes invoice titles that were deleted on another device, because the server would reject the order each time.
   */
  'preorder/dropDeletedInvoices': Action;
}

/** The checkout screen that submits the order. */
interface OrderScreen {
  navigation: Navigation;
  routeKey: string;
}

/** Returns the message about a submitted order. Pass a description of the order if the user has left the checkout. */
export const getSubmissionMessage = (submission: SubmissionResult, order = '订单') =>
  submission === 'unknown'
    ? `网络中断，${order}可能已提交，请到待付款订单中查看`
    : `${order}已提交，请尽快完成支付`;

const MESSAGE_SECONDS = 3;

/** Returns the message if the order can't be submitted yet, and for how many seconds to show it. */
function findOrderProblem(order: DraftOrder): [string, number] | undefined {
  if (getAmountDue(order) <= 0) return ['下单失败，订单总金额必须大于0', 1];
  if (order.areaLimit) return ['该地区不在活动范围内', 1];
  if (!order.receiverInfo.id) return ['请选择收货地址', 1];
  if (order.stage === 1 && !order.preSaleNotifyMobile) return ['请输入尾款支付信息通知手机号', 1.5];
  return undefined;
}

const toCashierParams = (order: DraftOrder, orderIds: CashierParams['orderIds']): CashierParams => ({
  orderIds,
  fee: getAmountDue(order),
  orderType: order.richSkusByShops.some(({ shop }) => isO2OShopId(shop.id)) ? 2 : 1,
  promotionId: promotionIdOf(order.promotionId),
  ...(order.stage === 1 && { stage: 1 }),
});

const isScreenVisible = ({ routeKey }: OrderScreen) =>
  select(({ router }) => isRouteVisible(router, routeKey));

const getSkus = ({ richSkusByShops }: DraftOrder) =>
  richSkusByShops.flatMap(({ richSkus }) => richSkus.map(({ sku }) => sku));

const getSkuIds = (order: DraftOrder) =>
  String(
    getSkus(order)
      .map(({ id }) => id)
      .sort(),
  );

/**
 * Stores the result of a submission. The buyer may have opened the checkout again since, so it is stored only if the
 * order there has the same items.
 */
function* storeSubmission(order: DraftOrder, submission: DraftOrder['submission']): SagaGenerator {
  const draft = yield* select(({ preorder }) => preorder);
  if (getSkuIds(draft) === getSkuIds(order))
    yield* put({ type: 'preorder/setValue', payload: { submission } });
}

/** Shows the result after the user has left the checkout. Names an item, because another order may be open by now. */
function notifyAfterLeaving(order: DraftOrder, submission: SubmissionResult) {
  const [{ name }, ...others] = getSkus(order);
  Toast.info(
    getSubmissionMessage(submission, `“${formatGoodName(name)}”${others.length ? '等' : ''}的订单`),
    MESSAGE_SECONDS,
  );
  eventBus.trigger('ORDER_CHANGED', undefined);
}

/** Submits the order, then opens the cashier. If the user has left the checkout, only shows a message. */
function* placeOrder(
  name: string,
  order: DraftOrder,
  receiverInfoId: Id,
  screen: OrderScreen,
): SagaGenerator<SubmissionResult> {
  const submission = createSubmission(order, receiverInfoId);
  const orderIds = yield* call(
    handleUnknownOutcome,
    () => pendingWrites.send(name, () => submitOrder(submission)),
    () => undefined,
  );
  yield* cancelIfAccountChanged();
  const result = orderIds ? toCashierParams(order, orderIds) : 'unknown';
  const isVisible = yield* isScreenVisible(screen);
  if (!isVisible) notifyAfterLeaving(order, result);
  if (order.scoreInfo?.usePoint) yield* put({ type: 'member/getUserMemberInfo' });
  // If the buyer has left the checkout, the cart may be visible, so remove the ordered items from it.
  yield* put({ type: isVisible ? 'cart/getCartCount' : 'cart/resync' });
  if (result !== 'unknown' && isVisible) {
    // The order has been placed, so close the "Leave checkout?" dialog if it is open.
    dialogStack.closeDismissible();
    yield* call(() => screen.navigation.navigate('Cashier', result));
  }
  return result;
}

/** Name under which `pendingWrites` stores the order until its result is known. */
const getWriteName = ({ user, preorder }: RootState) => `${user.userId} 订单 ${getSkuIds(preorder)}`;

/**
 * Allows the buyer to submit the same items again without a warning. Call this when they open the order list after an
 * unknown outcome, because they can see there whether the order exists.
 */
export const forgetPendingOrder = (state: RootState) => pendingWrites.forget(getWriteName(state));

const showDuplicateWarning = ({ navigation }: OrderScreen) =>
  alert('同样商品的订单可能已提交', '上次提交后没有收到结果，请先到待付款订单中查看，以免重复下单', [
    { text: '继续下单' },
    {
      text: '查看订单',
      type: 'primary',
      onPress: () => navigation.navigate('OrderList', { activeTabIndex: 1 }),
    },
  ]);

/**
 * Submits the order, unless an earlier one with the same items is in flight or has an unknown outcome. In the latter
 * case, warns the buyer first, to avoid duplicate orders.
 */
function* placeOrderOnce(
  order: DraftOrder,
  receiverInfoId: Id,
  screen: OrderScreen,
): SagaGenerator<SubmissionResult | undefined> {
  const name = yield* select(getWriteName);
  const blockedBy = yield* call(pendingWrites.begin, name);
  if (!blockedBy) return yield* placeOrder(name, order, receiverInfoId, screen);
  if (blockedBy === 'sending') return void Toast.info('同样商品的订单还在提交，请稍候', MESSAGE_SECONDS);
  yield* call(pendingWrites.forget, name);
  return void showDuplicateWarning(screen);
}

export const submitEffects: EffectsOf<SubmitActions> = {
  /** Submits the order once. After that, the button only opens the cashier. */
  *onSubmitOrder({ params }) {
    const order = yield* select(({ preorder }) => preorder);
    const { submission, receiverInfo, buttonLoading } = order;
    if (submission === 'sending' || submission === 'unknown') return;
    if (submission) return void (yield* call(() => params.navigation.navigate('Cashier', submission)));
    const problem = findOrderProblem(order);
    if (problem) return Toast.info(...problem);
    if (buttonLoading || !receiverInfo.id) return;
    let outcome: SubmissionResult | undefined;
    yield* storeSubmission(order, 'sending');
    try {
      outcome = yield* placeOrderOnce(order, receiverInfo.id, params);
    } catch (failure) {
      // For example, a price has changed, a sale has ended, or the address was deleted. Reload the order to show that.
      const isRejected = failure instanceof RequestError && failure.isRejection;
      if (isRejected && (yield* isScreenVisible(params))) {
        yield* put({ type: 'preorder/getPreOrder' });
        yield* put({ type: 'preorder/dropDeletedInvoices' });
      }
      throw failure;
    } finally {
      yield* storeSubmission(order, outcome);
    }
  },

  *dropDeletedInvoices() {
    const { richSkusByShops } = yield* select(({ preorder }) => preorder);
    const selectedInvoices = richSkusByShops.flatMap(({ invoice }) => invoice ?? []);
    if (selectedInvoices.length === 0) return;
    const titles = yield* call(getInvoiceList);
    for (const { id } of selectedInvoices) {
      if (!titles.some((title) => sameId(title.id, id)))
        yield* put({ type: 'preorder/removeInvoice', invoiceId: id });
    }
  },
};
