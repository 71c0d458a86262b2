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
import { cancelIfAccountChanged } from 'app/core/store/account';
import type { Action } from 'app/core/store/action';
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
  /** Removes invoice titles that were deleted on another device, because the server would reject the order each time. */
  'preorder/dropDeletedInvoices': Action;
}

/** Where the order is confirmed. */
interface OrderScreen {
  navigation: Navigation;
  routeKey: string;
}

/** What has become of an order that was sent; of one that was left, with what it buys. */
export const getSubmissionMessage = (submission: SubmissionResult, order = '订单') =>
  submission === 'unknown'
    ? `网络中断，${order}可能已提交，请到待付款订单中查看`
    : `${order}已提交，请尽快完成支付`;

const MESSAGE_SECONDS = 3;

/** Why the order can't be sent yet, and for how many seconds to say so. */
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

/** Notes what becomes of an order, also for a buyer who has begun anew with the same goods, and not for other ones. */
function* storeSubmission(order: DraftOrder, submission: DraftOrder['submission']): SagaGenerator {
  const draft = yield* select(({ preorder }) => preorder);
  if (getSkuIds(draft) === getSkuIds(order))
    yield* put({ type: 'preorder/setValue', payload: { submission } });
}

/** Another order may be in sight by then. */
function notifyAfterLeaving(order: DraftOrder, submission: SubmissionResult) {
  const [{ name }, ...others] = getSkus(order);
  Toast.info(
    getSubmissionMessage(submission, `“${formatGoodName(name)}”${others.length ? '等' : ''}的订单`),
    MESSAGE_SECONDS,
  );
  eventBus.trigger('ORDER_CHANGED', undefined);
}

/** Sends the order, and leads to the cashier once it is placed. Whoever has left is told where they are. */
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
  const placed = orderIds ? toCashierParams(order, orderIds) : 'unknown';
  const isVisible = yield* isScreenVisible(screen);
  if (!isVisible) notifyAfterLeaving(order, placed);
  if (order.scoreInfo?.usePoint) yield* put({ type: 'member/getUserMemberInfo' });
  // What was ordered may still stand in the cart that is in sight by then.
  yield* put({ type: isVisible ? 'cart/getCartCount' : 'cart/resync' });
  if (placed !== 'unknown' && isVisible) {
    // Whoever is still asked whether to leave has ordered by now.
    dialogStack.closeDismissible();
    yield* call(() => screen.navigation.navigate('Cashier', placed));
  }
  return placed;
}

/** Under this name the device remembers an order until its end is known. */
const getWriteName = ({ user, preorder }: RootState) => `${user.userId} 订单 ${getSkuIds(preorder)}`;

/** The buyer looks where the order in hand would stand: whoever orders the same after that means it. */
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

/** The same goods are ordered again only by who has heard of the former order. */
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
  /** Places the order once; from then on it only leads to the cashier. */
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
      // Its price has changed, a sale has ended, or the address or the invoice title was deleted.
      const isRefusal = failure instanceof RequestError && failure.isRejection;
      if (isRefusal && (yield* isScreenVisible(params))) {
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
    const selected = richSkusByShops.flatMap(({ invoice }) => invoice ?? []);
    if (selected.length === 0) return;
    const titles = yield* call(getInvoiceList);
    for (const { id } of selected) {
      if (!titles.some((title) => sameId(title.id, id)))
        yield* put({ type: 'preorder/removeInvoice', invoiceId: id });
    }
  },
};
