import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { findGoods } from 'backend/domain/catalog/catalog';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

test('guests have to log in before they can set a reminder', async () => {
  const { open, press } = await openTestApp();
  await open('Item', { itemId: TEST_ITEMS.soldOut });
  await press('到货通知');
  await screen.findByText('请先登录');
});

test('a price alert accepts at most the current price, and sends it in fen', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: 10102 });
  await press('降价提醒');
  fireEvent.changeText(screen.getByLabelText('期望价格'), '999999');
  await press('确定');
  await screen.findByText(/^请输入大于0小于/);
  fireEvent.changeText(screen.getByLabelText('期望价格'), '1289.9');
  await press('确定');
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/subscribe/reduce')).toHaveLength(1));
  expect(backend.requestsTo('POST /api/quorvel/subscribe/reduce')[0].body).toMatchObject({
    price: 128990,
    mobile: '13800000001',
  });
});

test('a restock reminder from the bundle sheet is for the variant that is selected there', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  const wanted = findGoods(backend.state.catalog, TEST_ITEMS.combination).skus[3];
  wanted.stockQuantity = 0;
  await open('Item', { itemId: TEST_ITEMS.combination });
  await press('随心配');
  for (const { attrVal } of wanted.attrs) await press(attrVal);
  await press('到货通知');
  await press('确定');
  await waitFor(() => expect(backend.requestsTo('POST /api/quorvel/subscribe/arrival')).toHaveLength(1));
  expect(backend.requestsTo('POST /api/quorvel/subscribe/arrival')[0].body).toMatchObject({
    skuId: wanted.id,
  });
});

test('after a booking with coupons, a message says that they were received, and the button shows 已预约', async () => {
  const { open, press } = await openTestApp({ as: '13800000001' });
  await open('Item', { itemId: TEST_ITEMS.bookingWithCoupons });
  await press('立即预约');
  await press('确定');
  await screen.findByText('预约设置成功，优惠券已领取！');
  await press('确定');
  await screen.findByText('已预约');
});
