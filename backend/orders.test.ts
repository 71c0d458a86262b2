/** @jest-environment node */
import type { AfterSaleRecord, RefundPreview } from 'app/domain/afterSale';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { createTestClient } from './createTestClient';
import { TEST_ITEMS } from './domain/catalog/testItems';
import { DAY } from './domain/seededRandom';
import { TEST_ORDERS } from './domain/seedOrders/testOrders';
import { placeTestOrder } from './placeTestOrder';
import { createBackend } from './server';

const SHOPPER = '13800000001';
const SELLER = '13800000005';
const OLD_SHOPPER = '13800000013';

async function open(mobile = SHOPPER) {
  const backend = createBackend();
  const shopper = await createTestClient(backend, mobile);
  return {
    backend,
    shopper,
    order: async (id: number): Promise<ShopOrderDetail> =>
      (await shopper.get(`/api/quorvel/order/${id}/detail`)).body,
    simulate: async (name: string, body: object) => {
      const response = await shopper.post(`/_backend/events/${name}`, body);
      if (response.status !== 200) throw new Error(response.body.message);
    },
    pass: (days: number) => shopper.post('/_backend/clock', { pass: days * DAY }),
  };
}

const statusesOf = ({ quorvelSkuOrderAndOperationReforms }: ShopOrderDetail) =>
  quorvelSkuOrderAndOperationReforms.flatMap(({ skuOrderAndOperations }) =>
    skuOrderAndOperations.map(({ skuOrder }) => skuOrder.status),
  );

const getBuyerActions = ({
  shopOrderOperations = [],
  quorvelSkuOrderAndOperationReforms,
}: ShopOrderDetail) => {
  const lines = quorvelSkuOrderAndOperationReforms.flatMap(({ skuOrderAndOperations }) =>
    skuOrderAndOperations.flatMap(({ skuOrderOperations }) => skuOrderOperations),
  );
  const forBuyer = [...shopOrderOperations, ...lines].filter(({ operator }) => operator?.includes('buyer'));
  return forBuyer.map(({ text }) => text).join(' ');
};

test.each<[keyof typeof TEST_ORDERS, number, string]>([
  ['unpaid', OrderStatus.unpaid, 'pay buyerCancel'],
  ['paymentUnconfirmed', OrderStatus.unpaid, ''],
  ['twoParcels', OrderStatus.sent, 'returnApply returnApply refundApply'],
  ['received', OrderStatus.received, 'returnApplyConfirmed returnApplyConfirmed'],
  ['expired', OrderStatus.expired, 'orderDelete'],
  ['refundRejected', OrderStatus.refundRejected, 'refundApply refundApply'],
  ['goodsRejected', OrderStatus.goodsRejected, 'returnApplyConfirmed'],
  ['refundOnlyRequested', OrderStatus.received, ''],
  ['halfReturned', OrderStatus.received, 'returnApplyConfirmed'],
  ['depositPaid', OrderStatus.unpaid, ''],
  ['finalDue', OrderStatus.unpaid, 'pay'],
  ['finalMissed', OrderStatus.expired, 'orderDelete'],
  ['cardCodes', OrderStatus.sent, 'confirm'],
])('the test order "%s" has status %i and allows these actions: "%s"', async (name, status, actions) => {
  const { order } = await open();
  const shown = await order(TEST_ORDERS[name]);
  expect([shown.shopOrder.status, getBuyerActions(shown)]).toEqual([status, actions]);
});

test('an order goes from the payment through shipping to the end of its after-sales period', async () => {
  const { shopper, order, simulate, pass } = await open();
  const [id] = await placeTestOrder(shopper, [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }]);
  const status = async () => (await order(id)).shopOrder.status;

  await simulate('pay', { orderId: id, isConfirmed: false });
  expect((await order(id)).shopOrder).toMatchObject({ status: 0, extra: { showSearchButton: 'true' } });
  await shopper.get(`/api/quorvel/order/pay/refresh?orderId=${id}&orderType=1`);
  expect(await status()).toBe(OrderStatus.paid);

  expect((await shopper.get(`/api/quorvel/buyer/order/receiver-infos?shopOrderId=${id}`)).body).toBe(true);
  await simulate('startPacking', { orderId: id });
  expect((await shopper.get(`/api/quorvel/buyer/order/receiver-infos?shopOrderId=${id}`)).body).toBe(false);
  await simulate('ship', { orderId: id, carrier: 'KJSY', number: 'KJ1' });
  expect((await shopper.get(`/api/quorvel/buyer/order/receiver-infos?shopOrderId=${id}`)).status).toBe(400);

  await pass(8);
  expect((await shopper.put(`/api/buyer/${id}/delay`)).body).toBe(true);
  expect((await shopper.put(`/api/buyer/${id}/delay`)).status).toBe(400);
  await pass(3);
  expect(await status()).toBe(OrderStatus.sent);
  await pass(5);
  expect(await status()).toBe(OrderStatus.received);
  expect(getBuyerActions(await order(id))).toBe('returnApplyConfirmed');
  await pass(31);
  expect(getBuyerActions(await order(id))).toBe('');
});

test('pieces can be returned one by one, but never for more money than was paid', async () => {
  const { shopper, order, simulate, backend } = await open();
  const line = TEST_ORDERS.received * 10 + 2;
  const preview = async (type = 3): Promise<RefundPreview> =>
    (await shopper.get(`/api/quorvel/refund/preview?orderIds=${line}&orderType=2&type=${type}`)).body;
  const requestReturn = (quantity: number, refundFee: number) =>
    shopper.form('/api/quorvel/buyer/order/return/confirmed', {
      orderIds: line,
      orderType: 2,
      type: 3,
      reasonType: 4,
      quantity,
      refundFee,
    });

  const { maxCanRefundFee, maxRefundQuantity } = await preview();
  expect(maxRefundQuantity).toBe(2);
  expect((await requestReturn(1, maxCanRefundFee / 2 + 1)).status).toBe(400);
  expect((await requestReturn(1, maxCanRefundFee / 2)).status).toBe(200);
  expect(await preview()).toMatchObject({ maxCanRefundFee: maxCanRefundFee / 2, maxRefundQuantity: 1 });

  const { id: afterSaleId } = backend.state.ledger.afterSales.at(-1) ?? { id: 0 };
  const detail = async (): Promise<AfterSaleRecord> =>
    (await shopper.get(`/api/buyer/refund/${afterSaleId}/detail`)).body;
  await simulate('decideRefundRequest', { afterSaleId, action: 'returnApplyAgree' });
  await expect(simulate('decideRefundRequest', { afterSaleId, action: 'refund' })).rejects.toThrow(
    '订单状态已变化',
  );
  for (const step of ['quorvelAgreedAt', 'buyerReturnedAt', 'sellerConfirmedAt'])
    await simulate('advanceRefundRequest', { afterSaleId, step });
  expect((await detail()).afterSale.status).toBe(6);
  await simulate('decideRefundRequest', { afterSaleId, action: 'refund' });
  expect((await detail()).afterSale).toMatchObject({ status: 7, orderType: 2, extra: { quantity: 1 } });
  expect(statusesOf(await order(TEST_ORDERS.received))).toEqual([3, 3]);
});

test('a partial refund and a return with services take back the points that were earned', async () => {
  const { shopper, simulate, pass, backend } = await open();
  await pass(11);
  const score = async () => (await shopper.get('/api/quorvel/member')).body.score;
  const earned = await score();
  const completeRequest = async (type: 2 | 3, more: object) => {
    const line = TEST_ORDERS.giftAndServices * 10 + 1;
    const application = { orderIds: line, orderType: 2, type, reasonType: 5, ...more };
    expect((await shopper.form('/api/quorvel/buyer/order/return/confirmed', application)).status).toBe(200);
    const { id: afterSaleId } = backend.state.ledger.afterSales.at(-1) ?? { id: 0 };
    await simulate('decideRefundRequest', {
      afterSaleId,
      action: type === 3 ? 'returnApplyAgree' : 'refundApplyAgree',
    });
    await simulate('advanceRefundRequest', { afterSaleId, step: 'quorvelAgreedAt' });
    if (type === 3)
      for (const step of ['buyerReturnedAt', 'sellerConfirmedAt'])
        await simulate('advanceRefundRequest', { afterSaleId, step });
    await simulate('decideRefundRequest', { afterSaleId, action: 'refund' });
  };
  await completeRequest(2, { refundFee: 924_700 / 2 });
  expect(earned - (await score())).toBe(Math.ceil(8999 / 2) + Math.ceil(99 / 2) + Math.ceil(149 / 2));
  await completeRequest(3, {});
  expect(earned - (await score())).toBe(8999 + 99 + 149);
});

test('the refund of an item includes the services that were ordered with it', async () => {
  const { shopper, simulate } = await open();
  const [id] = await placeTestOrder(shopper, [
    {
      skuId: TEST_ITEMS.reduction * 100 + 1,
      quantity: 1,
      valueAddRelations: [{ valueAddSkuId: 9020101, valueAddQuantity: 1 }],
    },
  ]);
  await simulate('pay', { orderId: id });
  const preview = async (orderType: 1 | 2, orderId = id): Promise<RefundPreview> =>
    (await shopper.get(`/api/quorvel/refund/preview?orderIds=${orderId}&orderType=${orderType}&type=1`)).body;
  const { maxCanRefundFee } = await preview(1);
  const { body } = await shopper.get(`/api/quorvel/order/${id}/detail`);
  const [{ skuOrder }] = body.quorvelSkuOrderAndOperationReforms[0].skuOrderAndOperations;
  expect(maxCanRefundFee).toBeGreaterThan(skuOrder.paidFee);
  expect((await preview(2, skuOrder.id)).maxCanRefundFee).toBe(maxCanRefundFee);
});

test('a seller can change only orders of their own shop, and the buyer pays the changed price', async () => {
  const { shopper, backend } = await open();
  const seller = await createTestClient(backend, SELLER);
  const ids = await placeTestOrder(shopper, [{ skuId: TEST_ITEMS.reduction * 100 + 1, quantity: 1 }]);
  expect((await seller.post(`/api/quorvel/seller/order/cancel?orderId=${ids}`)).status).toBe(404);

  const order = backend.state.ledger.orders.find(({ id }) => id === ids[0]);
  if (order) order.shopId = 57;
  const lineId = order?.lines[0].id;
  const { body } = await seller.get(`/api/order/allocation?skuOrderId=${lineId}`);
  expect((await seller.put(`/api/quorvel/order/${body.id}/modify-price?fee=12345`)).body).toBe(true);
  expect((await shopper.get(`/api/quorvel/order/info?orderIds=${ids}`)).body.fee).toBe(12_345);
});

test('order tabs, counters and search agree for a buyer with 600 orders', async () => {
  const { shopper } = await open(OLD_SHOPPER);
  const list = async (query: string) =>
    (await shopper.get(`/api/quorvel/buyer/order/paging?size=10&pageNo=1&${query}`)).body;
  expect((await list('statusStr=')).total).toBe(600);
  const count = (await shopper.get('/api/quorvel/order/count')).body;
  expect((await list('statusStr=1')).total).toBe(count.waitDelivery);
  expect((await list('statusStr=2')).total).toBe(count.waitReceipt);
  expect((await list('orderIdOrItemName=100600')).data).toHaveLength(1);
});
