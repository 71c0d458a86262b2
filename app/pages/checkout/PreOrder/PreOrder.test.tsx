import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { ActionOf, ActionType } from 'app/core/store/action';
import { wait } from 'app/core/wait';
import { Delivery } from 'app/domain/checkout';
import type { GiftSku } from 'app/domain/gift';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { getOrderAmounts } from 'backend/domain/orders/amounts';
import { giveCoupon } from 'backend/domain/promotions/coupons';
import { MINUTE } from 'backend/domain/seededRandom';

const SHOPPER = '13800000001';
const SHOPPER_ID = 1001;
const HOME = 501;
const PARENTS = 502;
const OWN_SHOP = 1;
const CART_COUNT = 'GET /api/quorvel/carts/count';

async function openOrder(...itemIds: number[]) {
  const app = await openTestApp({ as: SHOPPER });
  const skuIdAndQuantity = itemIds.map((itemId) => ({ skuId: itemId * 100 + 1, quantity: 1 }));
  await app.open('PreOrder', { skuIdAndQuantity });
  const { orders } = app.backend.state.ledger;
  const previous = orders.length;
  const top = () => {
    const { routes, index } = app.store.getState().router;
    return routes[index];
  };
  return {
    ...app,
    order: () => app.store.getState().preorder,
    booked: () => orders.slice(previous),
    top,
    /** The total of the placed orders on the server, and the one that the cashier was opened with. */
    amounts: () => ({
      booked: orders.slice(previous).reduce((sum, order) => sum + getOrderAmounts(order).paidFee, 0),
      cashier: (top().params as { fee?: number }).fee,
    }),
  };
}

const seesTotal = (fen: number) => screen.findByText(`总额 ¥${formatPrice(fen)}`);

/**
 * Returns pseudorandom numbers from 0 to below `end`. They depend only on the seed, so that a failure can be repeated.
 */
function createRandom(seed: number) {
  let state = seed;
  return (end: number) => {
    state = (state * 48271) % 2147483647;
    return state % end;
  };
}

test.each([1, 2])(
  'after quick changes on a slow connection, the shown, booked and paid amounts are the same (seed %i)',
  async (seed) => {
    const { store, order, backend, press, settled, amounts, booked } = await openOrder(
      TEST_ITEMS.spendAndSave,
      TEST_ITEMS.reduction,
      TEST_ITEMS.otherShop,
    );
    const pledged = backend.state.coupons.filter(
      ({ promotion }) => promotion.type === PromotionType.pledgeCoupon,
    );
    for (const coupon of pledged) giveCoupon(coupon, SHOPPER_ID);
    const sendTo = (receiverInfoId: Id) =>
      ({ type: 'preorder/refreshOrderByAddress', payload: { receiverInfoId } }) as const;
    await act(() => store.dispatch(sendTo(PARENTS)));
    await settled();
    expect(order().superGlobalCoupons).toHaveLength(1);
    backend.addFault('GET /api/quorvel/order/preview 70ms');
    backend.addFault('POST /api/quorvel/promotion/global/fee/o2o 50ms');
    backend.addFault('POST /api/promotion/shop/o2o 20ms');
    const roll = createRandom(seed);
    const oneOf = (promotions: { id: number }[]) =>
      [-1, ...promotions.map(({ id }) => id)][roll(promotions.length + 1)];
    const changes: (() => ActionOf<ActionType>)[] = [
      () => ({ type: 'preorder/changePlatformPromotion', currentPromotionId: oneOf(order().promotions) }),
      () => {
        const { shop, shopPromotions } = order().richSkusByShops[roll(2)];
        return {
          type: 'preorder/changeShopPromotion',
          shopId: shop.id,
          shopPromotionId: oneOf(shopPromotions),
        };
      },
      () => {
        const { sku, skuPromotions } = order().richSkusByShops[0].richSkus[1];
        return {
          type: 'preorder/changeSkuPromotion',
          shopId: OWN_SHOP,
          skuId: sku.id,
          itemPromotionId: oneOf(skuPromotions),
        };
      },
      () => ({
        type: 'preorder/changeSuperPromotion',
        currentPromotionId: oneOf(order().superGlobalCoupons ?? []),
      }),
      () => sendTo([HOME, PARENTS][roll(2)]),
      () => ({ type: 'preorder/updateScoreInfo', usePoint: roll(900) }),
    ];
    await act(async () => {
      for (let count = 0; count < 12; count++) {
        void store.dispatch(changes[roll(changes.length)]());
        await wait(roll(60));
      }
    });
    await settled();
    const shown = order();
    const total = shown.fee - (shown.scoreInfo?.usePoint ?? 0);
    await seesTotal(total);
    await press('提交订单');
    expect(amounts()).toEqual({ booked: total, cashier: total });
    expect(booked()[0].receiver.id).toBe(shown.receiverInfo.id);
  },
);

test('keeps both of two promotion changes made in quick succession', async () => {
  const { store, order, backend, settled } = await openOrder(TEST_ITEMS.spendAndSave, TEST_ITEMS.reduction);
  const { promotions } = order();
  backend.addFault('POST /api/promotion/shop/fee/o2o 150ms');
  void store.dispatch({ type: 'preorder/changeShopPromotion', shopId: OWN_SHOP, shopPromotionId: -1 });
  void store.dispatch({ type: 'preorder/changePlatformPromotion', currentPromotionId: promotions[1].id });
  await settled();
  expect([order().richSkusByShops[0].promotionId, order().promotionId]).toEqual(['', promotions[1].id]);
});

test('if the new price fails to load, the promotion and the total stay unchanged, and the user can try again', async () => {
  const { order, backend, press } = await openOrder(TEST_ITEMS.reduction);
  const { fee } = order();
  const choose = async () => {
    await press('平台优惠');
    await press('不使用优惠');
  };
  backend.addFault('POST /api/quorvel/promotion/global/fee/o2o 500');
  await choose();
  await seesTotal(fee);
  screen.getByText('平台满2000减88');
  backend.state.faults.length = 0;
  await choose();
  await seesTotal(fee + 8800);
});

test('keeps the note to a shop when the buyer selects another address', async () => {
  const { store, order, settled, press, booked } = await openOrder(TEST_ITEMS.reduction);
  fireEvent.changeText(screen.getByPlaceholderText(/选填/), '请放门口');
  await store.dispatch({ type: 'preorder/refreshOrderByAddress', payload: { receiverInfoId: HOME } });
  await settled();
  screen.getByDisplayValue('请放门口');
  await press('提交订单');
  expect(booked()).toMatchObject([{ note: '请放门口', receiver: { id: order().receiverInfo.id } }]);
});

test('selecting the current address again keeps the gift, delivery and points', async () => {
  const { order, press, settled } = await openOrder(TEST_ITEMS.giftPromotion);
  await press('领取赠品');
  fireEvent.press((await screen.findAllByRole('checkbox'))[0]);
  await press('确认选择');
  await press('普通配送');
  fireEvent.changeText(screen.getByLabelText('使用积分'), '500');
  const chosen = () => [order().itemGiftMap, order().installService, order().scoreInfo?.usePoint];
  const previous = chosen();
  fireEvent.press(screen.getByText(/^收件人/));
  await press('林建国');
  await settled();
  expect(chosen()).toEqual(previous);
});

test('an address and an invoice title selected after a page reload apply to the next order, and only to that one', async () => {
  const { open, store, backend } = await openTestApp({ as: SHOPPER });
  const choicesOf = async (itemId: number) => {
    await open('PreOrder', { skuIdAndQuantity: [{ skuId: itemId * 100 + 1, quantity: 1 }] });
    const { receiverInfo, richSkusByShops } = store.getState().preorder;
    return [receiverInfo.id, richSkusByShops[0].invoice?.id];
  };
  const invoice = backend.state.invoiceTitles[1];
  await store.dispatch({ type: 'preorder/refreshOrderByAddress', payload: { receiverInfoId: HOME } });
  await store.dispatch({ type: 'preorder/refreshInvoice', shopId: OWN_SHOP, invoice });
  expect(await choicesOf(TEST_ITEMS.reduction)).toEqual([HOME, invoice.id]);
  expect(await choicesOf(TEST_ITEMS.spendAndSave)).toEqual([PARENTS, undefined]);
});

test('loads the delivery options once per address, and ignores late ones for the previous address', async () => {
  const INSTALLATION = 'GET /api/quorvel/install/checkInstallAddress';
  const { store, order, backend, settled } = await openOrder(TEST_ITEMS.reduction);
  const sendTo = async (receiverInfoId: Id) => {
    await act(() => store.dispatch({ type: 'preorder/refreshOrderByAddress', payload: { receiverInfoId } }));
    await waitFor(() => expect(order().richSkusByShops).not.toBe(previous));
  };
  let previous = order().richSkusByShops;
  const respond = backend.holdResponse(INSTALLATION);
  await sendTo(HOME);
  previous = order().richSkusByShops;
  backend.state.faults.length = 0;
  await sendTo(PARENTS);
  const { installService } = order();
  respond();
  await settled();
  expect(order().installService).toBe(installService);
  expect(backend.requestsTo(INSTALLATION)).toHaveLength(3);
});

test('a new default invoice title applies to shops without a selected one, and a deleted title is removed', async () => {
  const { store, order, backend } = await openOrder(TEST_ITEMS.reduction, TEST_ITEMS.otherShop);
  expect(backend.requestsTo('GET /api/quorvel/order/preview')).toHaveLength(1);
  const titles = () => order().richSkusByShops.map(({ invoice }) => invoice?.id);
  const [first, second] = store.getState().invoice.invoiceList;
  const makeDefault = (id: Id) =>
    act(() => store.dispatch({ type: 'invoice/setDefaultInvoice', payload: { id } }));
  await act(() => store.dispatch({ type: 'preorder/refreshInvoice', shopId: OWN_SHOP, invoice: first }));
  expect(titles()).toEqual([first.id, undefined]);
  await makeDefault(second.id);
  await makeDefault(first.id);
  await makeDefault(second.id);
  expect(titles()).toEqual([first.id, second.id]);
  await act(() => store.dispatch({ type: 'invoice/delInvoice', payload: { id: first.id } }));
  expect(titles()).toEqual([undefined, second.id]);
});

test('if the cashier fails to open, the buyer can open it again without placing a second order', async () => {
  const { press, settled, backend, booked, top, advanceTime } = await openOrder(TEST_ITEMS.reduction);
  // Each profile request confirms the session. Wait for both, so that the next check is due ten minutes later.
  await waitFor(() => expect(backend.requestsTo('GET /api/user/my-profile')).toHaveLength(2));
  await settled();
  advanceTime(11 * MINUTE);
  backend.addFault('GET /api/user/hasLogin 500');
  await press('提交订单');
  expect(top().routeName).toBe('PreOrder');
  backend.state.faults.length = 0;
  await press('去支付');
  expect(top()).toMatchObject({ routeName: 'Cashier', params: { orderIds: booked().map(({ id }) => id) } });
  expect(booked()).toHaveLength(1);
});

test('opening the same link again after placing the order starts a new order', async () => {
  const { open, back, press, backend } = await openTestApp({ as: SHOPPER });
  const link = { skuIdAndQuantity: JSON.stringify([{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }]) };
  await open('PreOrder', link);
  await press('提交订单');
  await back();
  expect(screen.getByText('去支付')).toBeOnTheScreen();
  await press('返回');
  expect(screen.queryByText('确认离开下单？')).toBeNull();
  await open('PreOrder', link);
  await press('提交订单');
  expect(backend.requestsTo('POST /api/quorvel/order')).toHaveLength(2);
});

test('after an unknown outcome, the buyer can order again once they have checked the order list', async () => {
  const { press, open, backend, top } = await openOrder(TEST_ITEMS.reduction);
  backend.addFault('POST /api/quorvel/order <html>502</html>');
  const previousCount = backend.requestsTo(CART_COUNT).length;
  await press('提交订单');
  expect(backend.requestsTo(CART_COUNT)).toHaveLength(previousCount + 1);
  await press('查看订单');
  expect(top().routeName).toBe('OrderList');
  backend.state.faults.length = 0;
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }] });
  await press('提交订单');
  expect(top().routeName).toBe('Cashier');
});

test('if the response to an order was lost, the buyer has to check the order list before placing the same order again', async () => {
  const { press, open, back, navigation, backend, top, booked } = await openOrder(TEST_ITEMS.reduction);
  const respond = backend.holdResponse('POST /api/quorvel/order', { isResponseLost: true, times: 1 });
  fireEvent.press(screen.getByText('提交订单'));
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/order')).toHaveLength(1));
  await navigation.navigate('Home');
  respond();
  await screen.findByText(/的订单可能已提交/);
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }] });
  await press('提交订单');
  await press('查看订单');
  expect(top().routeName).toBe('OrderList');
  expect(booked()).toHaveLength(1);
  await back();
  await press('提交订单');
  expect(booked()).toHaveLength(2);
});

test.each([
  ['placed', {}, /^“.+”的订单已提交，请尽快完成支付$/],
  ['possibly placed', { status: 504 }, /^网络中断，“.+”的订单可能已提交，请到待付款订单中查看$/],
])(
  "a buyer who has left the checkout sees a message that the order was %s, and can't submit it again",
  async (_, fault, message) => {
    const { navigation, settled, back, backend, order, top } = await openOrder(TEST_ITEMS.reduction);
    const respond = backend.holdResponse('POST /api/quorvel/order', fault);
    fireEvent.press(screen.getByText('提交订单'));
    await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/order')).toHaveLength(1));
    await navigation.navigate('Item', { itemId: TEST_ITEMS.otherShop });
    await navigation.navigate('PreOrder', {
      skuIdAndQuantity: [{ skuId: TEST_ITEMS.otherShop * 100 + 1, quantity: 1 }],
    });
    respond();
    await screen.findByText(message);
    await settled();
    expect(top().routeName).toBe('PreOrder');
    expect(order().submission).toBeUndefined();
    await back();
    await back();
    await screen.findByText('查看订单');
  },
);

test('removes ordered items from the cart, even if the buyer returned there before the response', async () => {
  const { store, navigation, backend } = await openOrder(TEST_ITEMS.giftPromotion);
  const isInCart = () =>
    store.getState().cart.validItemsGroup.some(({ sku }) => sku.itemId === TEST_ITEMS.giftPromotion);
  const respond = backend.holdResponse('POST /api/quorvel/order');
  fireEvent.press(screen.getByText('提交订单'));
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/order')).toHaveLength(1));
  await navigation.navigate('Cart');
  await waitFor(() => expect(isInCart()).toBe(true));
  respond();
  await waitFor(() => expect(isInCart()).toBe(false));
});

test("doesn't report a pending order after its buyer has logged out", async () => {
  const { store, settled, backend } = await openOrder(TEST_ITEMS.reduction);
  const respond = backend.holdResponse('POST /api/quorvel/order', { status: 504 });
  fireEvent.press(screen.getByText('提交订单'));
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/order')).toHaveLength(1));
  await act(() => store.dispatch({ type: 'user/logout', payload: {} }));
  respond();
  await settled();
  expect(screen.queryByText(/订单可能已提交/)).toBeNull();
});

/** Changes the note, delivery, points and invoice of the order. Returns a function that reads the current choices. */
async function chooseAll({ store, press, order }: Awaited<ReturnType<typeof openOrder>>) {
  fireEvent.changeText(screen.getByPlaceholderText(/选填/), '请放门口');
  await press('普通配送');
  await act(() => store.dispatch({ type: 'preorder/updateScoreInfo', usePoint: 100 }));
  const invoice = store.getState().invoice.invoiceList[1];
  await act(() => store.dispatch({ type: 'preorder/refreshInvoice', shopId: OWN_SHOP, invoice }));
  const choices = () => ({
    note: order().richSkusByShops[0].buyerNote,
    invoice: order().richSkusByShops[0].invoice?.id,
    points: order().scoreInfo?.usePoint,
    delivery: order().installService[0].installKey,
  });
  expect(choices()).toEqual({ note: '请放门口', invoice: invoice.id, points: 100, delivery: 1 });
  return choices;
}

test('if a promotion has ended, the first attempt to order fails, and the second one keeps all other choices', async () => {
  const app = await openOrder(TEST_ITEMS.reduction);
  const { press, order, backend, booked, amounts } = app;
  const choices = await chooseAll(app);
  const chosen = choices();
  const { fee, promotionId } = order();
  const endedPromotion = backend.state.platformOffers.find(({ promotion }) => promotion.id === promotionId);
  Object.assign(endedPromotion?.promotion ?? {}, { endAt: backend.state.now() });
  await press('提交订单');
  await screen.findByText('所选优惠已失效，请重新选择');
  expect(choices()).toEqual(chosen);
  expect(order().fee).toBeGreaterThan(fee);
  const due = order().fee - 100;
  await press('提交订单');
  expect(amounts()).toEqual({ booked: due, cashier: due });
  expect(booked()).toMatchObject([{ note: '请放门口' }]);
});

test('keeps all choices if the buyer has to log in again before ordering', async () => {
  const app = await openOrder(TEST_ITEMS.reduction);
  const choices = await chooseAll(app);
  const chosen = choices();
  app.backend.state.sessions.clear();
  await app.press('提交订单');
  await screen.findByText('注册');
  await app.settled();
  await app.press('登录');
  await app.press('密码登录');
  fireEvent.changeText(screen.getByLabelText('账号'), SHOPPER);
  fireEvent.changeText(screen.getByLabelText('密码'), 'Aa123456');
  fireEvent.press(screen.getByText(/您已阅读了解并同意/));
  await app.press('登录');
  await waitFor(() => expect(app.top().routeName).toBe('PreOrder'));
  await app.settled();
  expect(choices()).toEqual(chosen);
  expect(app.backend.requestsTo('GET /api/quorvel/order/preview')).toHaveLength(2);
});

test('keeps what the buyer selects before the gifts from the cart have loaded', async () => {
  const { open, navigation, settled, store, backend } = await openTestApp({ as: SHOPPER });
  const order = () => store.getState().preorder;
  const respond = backend.holdResponse('GET /api/quorvel/gift-promotion/gift-items');
  void open('Cart');
  await waitFor(() => expect(store.getState().loading.effects['cart/getGiftsMap']).toBe(true));
  const skuId = TEST_ITEMS.giftPromotion * 100 + 1;
  void navigation.navigate('PreOrder', { skuIdAndQuantity: [{ skuId, quantity: 1 }] });
  fireEvent.press(await screen.findByText('普通配送'));
  const gift = { skuId: 1 } as GiftSku;
  store.dispatch({ type: 'preorder/refreshItemGift', skuId, gift });
  respond();
  await settled();
  expect(order().installService).toMatchObject([{ installKey: Delivery.plain }]);
  expect(order().itemGiftMap[skuId]).toBe(gift);
});

test("an order can't be submitted before its delivery options have loaded", async () => {
  const { store, press, order, backend, booked, settled } = await openOrder(TEST_ITEMS.reduction);
  const respond = backend.holdResponse('GET /api/quorvel/install/checkInstallAddress');
  void store.dispatch({ type: 'preorder/refreshOrderByAddress', payload: { receiverInfoId: HOME } });
  await waitFor(() => expect(order()).toMatchObject({ receiverInfo: { id: HOME }, installService: [] }));
  await waitFor(() => expect(order().richSkusByShops[0].richSkus).toHaveLength(1));
  fireEvent.press(screen.getByText('提交订单'));
  // The submit button ignores a second press within 300 ms.
  await act(() => wait(320));
  respond();
  await settled();
  expect(booked()).toHaveLength(0);
  await press('提交订单');
  expect(booked()).toMatchObject([{ lines: [{ isInstall: true }] }]);
});

test('delivery with installation can be selected even if the check for it failed at first', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, press, backend, settled } = await openTestApp({ as: SHOPPER });
  backend.addFault('GET /api/quorvel/install/checkInstallAddress 500');
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }] });
  expect(screen.queryByText('送装一体')).toBeNull();
  backend.state.faults.length = 0;
  act(() => simulateDevice.setAppState('active'));
  await settled();
  await press('提交订单');
  expect(backend.state.ledger.orders.at(-1)).toMatchObject({ lines: [{ isInstall: true }] });
});

test('points can be used after an outage of the points service', async () => {
  const { open, backend, settled } = await openTestApp({ as: SHOPPER });
  backend.addFault('POST /api/quorvel/point/buyer/order 500');
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }] });
  expect(screen.queryByLabelText('使用积分')).toBeNull();
  backend.state.faults.length = 0;
  act(() => simulateDevice.setAppState('active'));
  await settled();
  expect(screen.getByLabelText('使用积分')).toBeOnTheScreen();
});

test("shows the buyer's address if the server rejects the first preview", async () => {
  const { open, backend } = await openTestApp({ as: SHOPPER });
  backend.addFault('GET /api/quorvel/order/preview 400');
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }] });
  expect(screen.getByText(/^收件人/)).toBeOnTheScreen();
});

test('if the address and invoice title were deleted on another device, only the first attempt to order fails', async () => {
  const { store, backend, press, order, top } = await openOrder(TEST_ITEMS.reduction);
  const { addresses, invoiceTitles } = backend.state;
  const invoice = store.getState().invoice.invoiceList[1];
  await act(() => store.dispatch({ type: 'preorder/refreshInvoice', shopId: OWN_SHOP, invoice }));
  const remove = (rows: { id: Id }[], id: Id | undefined) =>
    rows.splice(
      rows.findIndex((row) => row.id === id),
      1,
    );
  remove(invoiceTitles, invoice.id);
  remove(addresses, order().receiverInfo.id);
  await press('提交订单');
  await screen.findByText('原收货地址已失效，请核对新的收货地址');
  await press('提交订单');
  expect(top().routeName).toBe('Cashier');
});

test('after returning from a second checkout, the first one shows its own items again', async () => {
  const { open, back } = await openOrder(TEST_ITEMS.reduction);
  await open('Item', { itemId: TEST_ITEMS.spendAndSave });
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: TEST_ITEMS.spendAndSave * 100 + 1, quantity: 1 }] });
  await screen.findByText(/油烟机/);
  await back();
  await back();
  await screen.findByText(/对开门冰箱/);
  expect(screen.queryByText(/油烟机/)).toBeNull();
});
