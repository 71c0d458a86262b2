/** @jest-environment node */
import { OrderStatus } from 'app/records/order';
import { buy } from './buy';
import { createTestClient } from './createTestClient';
import { CASES } from './records/cases';
import { earningsOf } from './records/ledger/earnings';
import { balanceOf, movementsOf, unsettledOf } from './records/ledger/movements';
import { monthOf, payoutOf } from './records/months';
import { DAY } from './records/seeded';
import { createMall } from './server';

const [SHOPPER, PROMOTER, MASTER] = [1001, 1004, 1003];
const FRIDGE = CASES.reduction * 100 + 1;

async function soldByPromoter(quantity = 2) {
  const mall = createMall();
  const shopper = await createTestClient(mall, '13800000001');
  await shopper.post(`/api/quorvel/share/track/v2?shareId=U${PROMOTER}`);
  const waiting = unsettledOf(mall.state, PROMOTER);
  const [orderId] = await buy(shopper, [{ skuId: FRIDGE, quantity }]);
  const play = async (name: string, body: object) => {
    const answer = await shopper.post(`/_mall/play/${name}`, body);
    if (answer.status !== 200) throw new Error(answer.body.message);
  };
  const earned = (personId: number) =>
    earningsOf(mall.state, personId)
      .filter(({ order }) => order.id === orderId)
      .map(({ part, amount, takenBack, status }) => ({ part, amount, takenBack, status }));
  await play('pay', { orderId });
  return {
    mall,
    shopper,
    orderId,
    /** What the promoter waited for before it. */
    waiting,
    play,
    earned,
    pass: (days: number) => shopper.post('/_mall/clock', { pass: Math.round(days * DAY) }),
    order: () => mall.state.book.orders.find(({ id }) => id === orderId),
  };
}

test('a sale earns the promoter and their master, from the payment to the payout', async () => {
  const { mall, shopper, earned, play, pass, orderId, waiting } = await soldByPromoter();
  const [own] = earned(PROMOTER);
  const [theirs] = earned(MASTER);
  expect(own).toMatchObject({ part: 'promoter', status: 2, takenBack: 0 });
  expect(theirs).toMatchObject({ part: 'contribution', status: 2 });
  expect(own.amount).toBeGreaterThan(theirs.amount);
  expect(unsettledOf(mall.state, PROMOTER)).toBe(waiting + own.amount);

  await play('ship', { orderId });
  await pass(1);
  await shopper.form('/api/buyer/confirm', { orderId, orderType: 1 });
  expect(earned(PROMOTER)).toMatchObject([{ status: 2 }]);
  const before = balanceOf(mall.state, PROMOTER, 'money');
  await pass(31);
  expect(earned(PROMOTER)).toMatchObject([{ status: 3, amount: own.amount }]);
  const payout = payoutOf(monthOf(mall.state.now()));
  await pass((payout - mall.state.now()) / DAY + 1);
  expect(earned(PROMOTER)).toMatchObject([{ status: 4 }]);
  expect(balanceOf(mall.state, PROMOTER, 'money')).toBeGreaterThanOrEqual(before + own.amount);
});

test('a paid deposit earns nothing yet', async () => {
  const { mall, shopper, play, waiting } = await soldByPromoter(1);
  const paid = unsettledOf(mall.state, PROMOTER);
  const [orderId] = await buy(shopper, [{ skuId: CASES.presale * 100 + 1, quantity: 1 }], {
    extra: { preSaleNotifyMobile: '13800000001' },
  });
  await play('pay', { orderId });
  expect(paid).toBeGreaterThan(waiting);
  expect(unsettledOf(mall.state, PROMOTER)).toBe(paid);
  expect(earningsOf(mall.state, PROMOTER).find(({ order }) => order.id === orderId)?.status).toBe(1);
});

test('what goes back takes its commission, points and growth with it', async () => {
  const { mall, shopper, earned, play, pass, orderId, order } = await soldByPromoter();
  const [{ amount }] = earned(PROMOTER);
  const points = () => balanceOf(mall.state, SHOPPER, 'points');
  const before = points();
  await play('ship', { orderId });
  await pass(1);
  await shopper.form('/api/buyer/confirm', { orderId, orderType: 1 });
  const earnedPoints = points() - before;
  expect(earnedPoints).toBeGreaterThan(0);

  const back = async (quantity: number) => {
    const line = order()?.lines[0].id ?? 0;
    await shopper.form('/api/quorvel/buyer/order/return/confirmed', {
      orderIds: line,
      orderType: 2,
      type: 3,
      reasonType: 1,
      quantity,
    });
    const afterSaleId = mall.state.book.afterSales.at(-1)?.id;
    await play('decide', { afterSaleId, right: 'returnApplyAgree' });
    for (const step of ['buyerReturnedAt', 'sellerConfirmedAt'])
      await play('afterSale', { afterSaleId, step });
    await play('decide', { afterSaleId, right: 'refund' });
  };
  await back(1);
  expect(points() - before).toBe(Math.floor(earnedPoints / 2));
  expect(Math.abs(earned(PROMOTER)[0].amount - amount / 2)).toBeLessThanOrEqual(1);
  await back(1);
  expect((await shopper.get('/api/quorvel/member')).body).toEqual({
    grade: 2,
    score: before,
    growthValue: 6000,
  });
  expect(earned(PROMOTER)).toEqual([{ part: 'promoter', amount: 0, takenBack: amount, status: 0 }]);
  const { body } = await shopper.get(`/api/quorvel/order/${orderId}/detail`);
  expect(body.shopOrder.status).toBe(OrderStatus.returned);
});

test('a year of sales has been paid out, and nobody took out more than they had', async () => {
  const mall = createMall();
  for (const seller of [1002, MASTER, PROMOTER, 1005, 1014]) {
    const movements = movementsOf(mall.state, seller, 'money');
    const kinds = new Set(movements.map(({ why }) => why.kind));
    expect([...kinds].sort()).toEqual(['payout', 'tax', 'withdrawal']);
    let balance = 0;
    for (const { amount } of movements.reverse()) {
      balance += amount;
      expect(balance).toBeGreaterThanOrEqual(0);
    }
  }
});

test('a received order earns a certificate, and a gift takes the least one that is enough for it', async () => {
  const { shopper, play, orderId, order } = await soldByPromoter(1);
  const gift = 9060101;
  const mine = async () =>
    (await shopper.get('/api/quorvel/exchange/certificates/paging/user?pageNo=1&pageSize=50')).body.data.find(
      ({ id }: { id: number }) => id === orderId,
    );
  expect(await mine()).toBeUndefined();
  await play('ship', { orderId });
  await shopper.form('/api/buyer/confirm', { orderId, orderType: 1 });
  expect(await mine()).toMatchObject({ status: 0 });

  const receiverInfoId = order()?.receiver.id;
  const exchange = async (skuId: number) =>
    (await shopper.post('/api/quorvel/exchange/orders/integral/create', { skuId, receiverInfoId })).status;
  const usable = async () =>
    (await shopper.get('/api/quorvel/exchange/certificates/paging/user?pageNo=1&pageSize=50')).body.data
      .filter(({ status }: { status: number }) => status === 0)
      .map(({ orderFee }: { orderFee: number }) => orderFee);
  const before: number[] = await usable();
  expect(await exchange(gift)).toBe(200);
  expect(await usable()).toEqual(before.filter((fee) => fee !== Math.min(...before)));
  for (const _ of before.slice(1)) await exchange(gift);
  expect([await exchange(gift), await mine()]).toMatchObject([400, { status: 1 }]);
});
