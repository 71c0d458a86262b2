import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { popupSheet } from 'app/components/sheet/popupSheet';
import { openTestApp } from 'app/testing/testApp';
import { CASES } from 'mall/records/cases';

const later = (milliseconds: number) =>
  act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

test('the variant that was picked is the one that is priced and put into the cart', async () => {
  const { open, press, mall, store } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: 10102 });
  const [entry] = store.getState().item.itemStack;
  const other = entry.item.skus.find(({ id }) => id !== entry.selectedSku?.id);
  await press('加入购物车');
  const value = other?.attrs?.find(
    ({ attrKey, attrVal }) =>
      entry.selectedSku?.attrs?.find((own) => own.attrKey === attrKey)?.attrVal !== attrVal,
  )?.attrVal as string;
  await press(value);
  await press('增加');
  await press('确定');
  await screen.findByText('加入购物车成功');
  const [{ body }] = mall.asked('POST /api/quorvel/carts');
  const picked = store.getState().item.itemStack[0].selectedSku;
  expect(picked?.attrs?.some(({ attrVal }) => attrVal === value)).toBe(true);
  expect(body).toMatchObject({
    skuId: String(picked?.id),
    quantity: '2',
    snapshotPrice: String(picked?.price),
  });
});

test('a second try while the cart still answers adds nothing', async () => {
  const { open, press, mall } = await openTestApp({ as: '13800000001' });
  mall.addFault('POST /api/quorvel/carts 1500ms');
  await open('Item', { itemId: 10102 });
  await press('加入购物车');
  const confirm = () => fireEvent.press(screen.getByText('确定'));
  confirm();
  await later(350);
  popupSheet.hide();
  fireEvent.press(screen.getByText('加入购物车'));
  await later(20);
  confirm();
  await screen.findByText('加入购物车成功');
  expect(mall.asked('POST /api/quorvel/carts')).toHaveLength(1);
});

test('an open booking can only be booked, also by who was quicker than its answer', async () => {
  const { navigation, store, mall } = await openTestApp({ as: '13800000001' });
  mall.addFault('GET /api/quorvel/item/*/full-promotion 600ms');
  void navigation.navigate('Item', { itemId: CASES.bookingOpen });
  fireEvent.press(await screen.findByText('立即购买'));
  fireEvent.press(await screen.findByText('确定'));
  await screen.findByText('预约');
  expect(store.getState().router.currentRoute).toBe('Item');
});

test('a failed look for coupons leaves the success standing', async () => {
  const { open, press, mall } = await openTestApp({ as: '13800000001' });
  mall.addFault('GET /api/quorvel/coupon/sendment/* 500');
  await open('Item', { itemId: 10102 });
  await press('加入购物车');
  await press('确定');
  await screen.findByText('加入购物车成功');
});

test('buying leads to the order once, with the flash sale that prices it', async () => {
  const { open, press, store } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: CASES.flashSale });
  await press('立即抢购');
  const confirm = screen.getAllByText('立即抢购').at(-1);
  await later(200);
  fireEvent.press(confirm as never);
  fireEvent.press(confirm as never);
  await waitFor(() => expect(store.getState().router.currentRoute).toBe('PreOrder'));
  const { routes } = store.getState().router;
  expect(routes.filter(({ routeName }) => routeName === 'PreOrder')).toHaveLength(1);
  const { promotions, selectedSku } = store.getState().item.itemStack[0];
  expect(routes.at(-1)?.params).toEqual({
    skuIdAndQuantity: [
      { skuId: selectedSku?.id, quantity: 1, promotionId: promotions.skuPromotions[0].promotion.id },
    ],
    type: 26,
  });
});

test('a late answer for the old region does not undo the new one', async () => {
  const { open, store, settled, mall } = await openTestApp();
  await open('Item', { itemId: 10102 });
  const deliverTo = (regionId: number) =>
    act(() => store.dispatch({ type: 'shop/setRegionId', payload: { regionId } }));
  mall.addFault('GET /api/quorvel/item/*/for-view 300ms');
  await deliverTo(540102);
  await later(20);
  mall.state.faults.length = 0;
  await deliverTo(370203);
  await later(400);
  await settled();
  expect(store.getState().item.itemStack[0].regionId).toBe(370203);
  expect(screen.queryByText('该地区暂时无货，非常抱歉！')).toBeNull();
});

test('a region whose prices could not be loaded does not show those of the old one', async () => {
  const { open, press, store, mall } = await openTestApp();
  await open('Item', { itemId: 10102 });
  mall.addFault('GET /api/quorvel/item/*/for-view 500');
  await act(() => store.dispatch({ type: 'shop/setRegionId', payload: { regionId: 540102 } }));
  await screen.findByText('重新加载');
  mall.state.faults.length = 0;
  await press('重新加载');
  await screen.findByText('该地区暂时无货，非常抱歉！');
});

test('a choice made while the item still loads is kept', async () => {
  const { navigation, store, settled, mall } = await openTestApp();
  const { skus } = mall.state.catalogue.get(10102) ?? { skus: [] };
  mall.addFault('GET /api/quorvel/item/*/full-promotion 200ms');
  await act(() => navigation.navigate('Item', { itemId: 10102, callback: () => ({ item: { skus } }) }));
  await act(() =>
    store.dispatch({ type: 'item/setSelectedSku', payload: { itemId: 10102, selectedSku: skus[1] } }),
  );
  await settled();
  const [{ selectedSku, extensionList }] = store.getState().item.itemStack;
  expect(selectedSku?.id).toBe(skus[1].id);
  expect(extensionList.length).toBeGreaterThan(0);
});

test('what an item offers follows a login, wherever that happened', async () => {
  const { open, store, settled } = await openTestApp();
  await open('Item', { itemId: CASES.staffPurchase });
  expect(screen.queryByText('立即尊享')).toBeNull();
  const user = { loginBy: '13800000002', password: 'Aa123456', isCompany: false };
  await act(() => store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }));
  await settled();
  await screen.findByText('立即尊享');
});

test('an item that the shop does not know says so, and leaves the one below alone', async () => {
  const { open, back, store } = await openTestApp();
  await open('Item', { itemId: 10102 });
  await open('Item', { itemId: 99999 });
  await screen.findByText('未找到商品信息');
  await back();
  await waitFor(() => expect(store.getState().item.itemStack).toHaveLength(1));
  await screen.findByText('立即购买');
});

test('guests are asked to log in before a reminder', async () => {
  const { open, press } = await openTestApp();
  await open('Item', { itemId: CASES.soldOut });
  await press('到货通知');
  await screen.findByText('请先登录');
});

test('a lower price may be wished for up to the present one, in whole fen', async () => {
  const { open, press, mall } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: 10102 });
  await press('降价提醒');
  fireEvent.changeText(screen.getByLabelText('期望价格'), '999999');
  await press('确定');
  await screen.findByText(/^请输入大于0小于/);
  fireEvent.changeText(screen.getByLabelText('期望价格'), '1289.9');
  await press('确定');
  await waitFor(() => expect(mall.asked('POST /api/quorvel/subscribe/reduce')).toHaveLength(1));
  expect(mall.asked('POST /api/quorvel/subscribe/reduce')[0].body).toMatchObject({
    price: 128990,
    mobile: '13800000001',
  });
});

test('a booking with coupons tells of them, and the button knows of it', async () => {
  const { open, press } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: CASES.bookingWithCoupons });
  await press('立即预约');
  await press('确定');
  await screen.findByText('预约设置成功，优惠券已领取！');
  await press('确定');
  await screen.findByText('已预约');
});

test('an item that could not be loaded opens when asked again', async () => {
  const { open, press, mall } = await openTestApp();
  mall.addFault('GET /api/quorvel/item/*/full-promotion 500');
  await open('Item', { itemId: 10102 });
  mall.state.faults.length = 0;
  await press('重新加载');
  await screen.findByText('送至');
});

test('a time that is over loads the promotions once', async () => {
  const { open, store, mall } = await openTestApp();
  await open('Item', { itemId: CASES.flashSale });
  const [entry] = store.getState().item.itemStack;
  const [sale] = entry.promotions.skuPromotions;
  const promotion = { ...sale.promotion, endAt: Date.now() - entry.diffTime + 100 };
  const before = mall.asked(`GET /api/quorvel/item/${CASES.flashSale}/full-promotion`).length;
  mall.addFault('GET /api/quorvel/item/*/full-promotion 500');
  act(
    () =>
      void store.dispatch({
        type: 'item/success',
        payload: {
          itemId: CASES.flashSale,
          currentPromotion: { ...sale, isStart: true, currentSkuInfo: sale.skuWithPromotions[0], promotion },
        },
      }),
  );
  await later(2500);
  expect(mall.asked(`GET /api/quorvel/item/${CASES.flashSale}/full-promotion`)).toHaveLength(before + 1);
});

test('parts that the server has nothing to say of are left out', async () => {
  const { open, mall } = await openTestApp();
  for (const path of ['quorvel/comment/best', 'comment/summary/*', 'recommendations', 'coupon/find'])
    mall.addFault(`GET /api/${path} null`);
  await open('Item', { itemId: CASES.bookingWithCoupons });
  await screen.findByText('用户评价()');
  expect(screen.queryByText('好评率', { exact: false })).toBeNull();
});

test('the reviews shown are always those of the chosen tab', async () => {
  const { open, press, mall } = await openTestApp();
  await open('ItemComments', { itemId: 10101, commentRate: 98 });
  mall.addFault('GET /api/comment/item/* 300ms');
  await press('晒图');
  mall.state.faults.length = 0;
  await press('追评');
  await later(400);
  const newest = mall.asked('GET /api/comment/item/10101').at(-1);
  expect(newest?.query).toMatchObject({ hasPursue: 'true', pageNo: '1' });
  expect(newest?.query).not.toHaveProperty('hasDisplay');
  expect(screen.getAllByText(/天后买家追评/).length).toBeGreaterThan(0);
});

test('of two variants chosen in quick succession the later one stays, with its own services', async () => {
  const { open, store, settled, mall } = await openTestApp();
  await open('Item', { itemId: 10101 });
  const { skus } = store.getState().item.itemStack[0].item;
  const choose = (selectedSku: (typeof skus)[number]) =>
    act(() => void store.dispatch({ type: 'item/setSelectedSku', payload: { itemId: 10101, selectedSku } }));
  mall.addFault(`GET /api/quorvel/vas/strategies/sku/${skus[1].id} 300ms`);
  choose(skus[1]);
  mall.addFault(`GET /api/quorvel/vas/strategies/sku/${skus[2].id} []`);
  choose(skus[2]);
  expect(store.getState().item.itemStack[0].selectedSku?.id).toBe(skus[2].id);
  await settled();
  await later(100);
  expect(store.getState().item.itemStack[0]).toMatchObject({
    selectedSku: { id: skus[2].id },
    extensionList: [],
  });
});

test('each open screen holds its own item, and lets go of that one alone', async () => {
  const { open, press, store, settled } = await openTestApp();
  const held = () => store.getState().item.itemStack.map(({ itemId }) => itemId);
  for (const itemId of [10101, 10102, 10101, 10104]) {
    await later(250);
    await open('Item', { itemId });
  }
  await waitFor(() => expect(held()).toEqual([10102, 10101, 10104]));
  await later(250);
  await act(async () => void (await store.dispatch({ type: 'Navigation/BACK' })));
  await settled();
  await waitFor(() => expect(held()).toEqual([10102, 10101]));
  await press('立即购买');
  await screen.findByText('增值保障');
});
