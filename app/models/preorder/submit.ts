import { alert } from 'app/components/dialog/alert';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { Toast } from 'app/components/kit/Toast';
import { eventBus } from 'app/core/eventBus';
import { formatGoodName } from 'app/core/format/text';
import { RequestError } from 'app/core/http/httpClient';
import { pendingWrites } from 'app/core/http/pendingWrites';
import { isO2OShopId } from 'app/core/http/shopId';
import { handleUnknownOutcome } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import type { Navigation } from 'app/core/navigation/navigation';
import { isRouteSeen } from 'app/core/navigation/state';
import { sameAccount } from 'app/core/store/account';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { RootState } from 'app/models';
import { promotionIdOf } from 'app/records/checkout/promotionChoice';
import type { CashierParams } from 'app/records/payment';
import { submitOrder } from 'app/services/checkout';
import { getInvoiceList } from 'app/services/invoice';
import type { DraftOrder, Placed } from './state';
import { amountDue, submissionOf } from './submission';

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
export const tellPlaced = (placed: Placed, order = '订单') =>
  placed === 'unknown'
    ? `网络中断，${order}可能已提交，请到待付款订单中查看`
    : `${order}已提交，请尽快完成支付`;

const TOLD_SECONDS = 3;

/** Why the order can't be sent yet, and for how many seconds to say so. */
function whatIsWrong(order: DraftOrder): [string, number] | undefined {
  if (amountDue(order) <= 0) return ['下单失败，订单总金额必须大于0', 1];
  if (order.areaLimit) return ['该地区不在活动范围内', 1];
  if (!order.receiverInfo.id) return ['请选择收货地址', 1];
  if (order.stage === 1 && !order.preSaleNotifyMobile) return ['请输入尾款支付信息通知手机号', 1.5];
  return undefined;
}

const cashierParams = (order: DraftOrder, orderIds: CashierParams['orderIds']): CashierParams => ({
  orderIds,
  fee: amountDue(order),
  orderType: order.richSkusByShops.some(({ shop }) => isO2OShopId(shop.id)) ? 2 : 1,
  promotionId: promotionIdOf(order.promotionId),
  ...(order.stage === 1 && { stage: 1 }),
});

const isSeen = ({ routeKey }: OrderScreen) => select(({ router }) => isRouteSeen(router, routeKey));

const skusOf = ({ richSkusByShops }: DraftOrder) =>
  richSkusByShops.flatMap(({ richSkus }) => richSkus.map(({ sku }) => sku));

const goodsOf = (order: DraftOrder) =>
  String(
    skusOf(order)
      .map(({ id }) => id)
      .sort(),
  );

/** Notes what becomes of an order, also for a buyer who has begun anew with the same goods, and not for other ones. */
function* note(order: DraftOrder, placed: DraftOrder['placed']): SagaGenerator {
  const inHand = yield* select(({ preorder }) => preorder);
  if (goodsOf(inHand) === goodsOf(order)) yield* put({ type: 'preorder/setValue', payload: { placed } });
}

/** Another order may be in sight by then. */
function tellWhoLeft(order: DraftOrder, placed: Placed) {
  const [{ name }, ...others] = skusOf(order);
  Toast.info(tellPlaced(placed, `“${formatGoodName(name)}”${others.length ? '等' : ''}的订单`), TOLD_SECONDS);
  eventBus.trigger('ORDER_CHANGED', undefined);
}

/** Sends the order, and leads to the cashier once it is placed. Whoever has left is told where they are. */
function* place(
  name: string,
  order: DraftOrder,
  receiverInfoId: Id,
  screen: OrderScreen,
): SagaGenerator<Placed> {
  const submission = submissionOf(order, receiverInfoId);
  const orderIds = yield* call(
    handleUnknownOutcome,
    () => pendingWrites.send(name, () => submitOrder(submission)),
    () => undefined,
  );
  yield* sameAccount();
  const placed = orderIds ? cashierParams(order, orderIds) : 'unknown';
  const isInSight = yield* isSeen(screen);
  if (!isInSight) tellWhoLeft(order, placed);
  if (order.scoreInfo?.usePoint) yield* put({ type: 'member/getUserMemberInfo' });
  // What was ordered may still stand in the cart that is in sight by then.
  yield* put({ type: isInSight ? 'cart/getCartCount' : 'cart/catchUp' });
  if (placed !== 'unknown' && isInSight) {
    // Whoever is still asked whether to leave has ordered by now.
    dialogStack.leave();
    yield* call(() => screen.navigation.navigate('Cashier', placed));
  }
  return placed;
}

/** Under this name the device remembers an order until its end is known. */
const nameOf = ({ user, preorder }: RootState) => `${user.userId} 订单 ${goodsOf(preorder)}`;

/** The buyer looks where the order in hand would stand: whoever orders the same after that means it. */
export const forgetOrder = (state: RootState) => pendingWrites.forget(nameOf(state));

const tellOfFormer = ({ navigation }: OrderScreen) =>
  alert('同样商品的订单可能已提交', '上次提交后没有收到结果，请先到待付款订单中查看，以免重复下单', [
    { text: '继续下单' },
    {
      text: '查看订单',
      type: 'primary',
      onPress: () => navigation.navigate('OrderList', { activeTabIndex: 1 }),
    },
  ]);

/** The same goods are ordered again only by who has heard of the former order. */
function* placeOnce(
  order: DraftOrder,
  receiverInfoId: Id,
  screen: OrderScreen,
): SagaGenerator<Placed | undefined> {
  const name = yield* select(nameOf);
  const hindrance = yield* call(pendingWrites.begin, name);
  if (!hindrance) return yield* place(name, order, receiverInfoId, screen);
  if (hindrance === 'sending') return void Toast.info('同样商品的订单还在提交，请稍候', TOLD_SECONDS);
  yield* call(pendingWrites.forget, name);
  return void tellOfFormer(screen);
}

export const submitEffects: EffectsOf<SubmitActions> = {
  /** Places the order once; from then on it only leads to the cashier. */
  *onSubmitOrder({ params }) {
    const order = yield* select(({ preorder }) => preorder);
    const { placed, receiverInfo, buttonLoading } = order;
    if (placed === 'sending' || placed === 'unknown') return;
    if (placed) return void (yield* call(() => params.navigation.navigate('Cashier', placed)));
    const wrong = whatIsWrong(order);
    if (wrong) return Toast.info(...wrong);
    if (buttonLoading || !receiverInfo.id) return;
    let outcome: Placed | undefined;
    yield* note(order, 'sending');
    try {
      outcome = yield* placeOnce(order, receiverInfo.id, params);
    } catch (failure) {
      // Its price has changed, a sale has ended, or the address or the invoice title was deleted.
      const isRefusal = failure instanceof RequestError && failure.isRefusal;
      if (isRefusal && (yield* isSeen(params))) {
        yield* put({ type: 'preorder/getPreOrder' });
        yield* put({ type: 'preorder/dropDeletedInvoices' });
      }
      throw failure;
    } finally {
      yield* note(order, outcome);
    }
  },

  *dropDeletedInvoices() {
    const { richSkusByShops } = yield* select(({ preorder }) => preorder);
    const selected = richSkusByShops.flatMap(({ invoice }) => invoice ?? []);
    if (selected.length === 0) return;
    const titles = yield* call(getInvoiceList);
    for (const { id } of selected) {
      if (!titles.some((title) => sameId(title.id, id)))
        yield* put({ type: 'preorder/dropInvoice', invoiceId: id });
    }
  },
};
