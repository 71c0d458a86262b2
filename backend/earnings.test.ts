/** @jest-environment node */
import { OrderStatus } from 'app/domain/order';
import { createTestClient } from './createTestClient';
import { TEST_ITEMS } from './domain/catalog/testItems';
import { getEarnings } from './domain/commissions/earnings';
import { getPayoutDate, toMonth } from './domain/months';
import { DAY } from './domain/seededRandom';
import { getBalance, getTransactions, getUnsettledAmount } from './domain/wallet/transactionHistory';
import { placeTestOrder } from './placeTestOrder';
import { createBackend } from './server';

const [SHOPPER, PROMOTER, ASSIGNED_SELLER] = [1001, 1004, 1003];
const FRIDGE = TEST_ITEMS.reduction * 100 + 1;

/**
 * Starts a new backend in which the shopper opens the promoter's share link before ordering and
 * paying, so that the sale is credited to the promoter. The returned helpers all work on this
 * backend, and `earned` and `order` on this one order.
 */
async function soldByPromoter(quantity = 2) {
  const backend = createBackend();
  const shopper = await createTestClient(backend, '13800000001');
  await shopper.post(`/api/quorvel/share/track/v2?shareId=U${PROMOTER}`);
  // Read before the order exists, so that tests can tell what this sale adds to the commissions
  // that were already unsettled.
  const waiting = getUnsettledAmount(backend.state, PROMOTER);
  const [orderId] = await placeTestOrder(shopper, [{ skuId: FRIDGE, quantity }]);
  const simulate = async (name: string, body: object) => {
    const response = await shopper.post(`/_backend/events/${name}`, body);
    // Stops the test at the event that failed, rather than at a later expectation that depends on
    // it.
    if (response.status !== 200) throw new Error(response.body.message);
  };
  const earned = (personId: number) =>
    getEarnings(backend.state, personId)
      .filter(({ order }) => order.id === orderId)
      .map(({ kind, amount, reversedAmount, status }) => ({ part: kind, amount, reversedAmount, status }));
  await simulate('pay', { orderId });
  return {
    backend,
    shopper,
    orderId,
    /** The promoter's unsettled commissions before this sale. */
    waiting,
    simulate,
    earned,
    // Rounded because callers may pass fractions of a day, for example the time left until a
    // payout.
    pass: (days: number) => shopper.post('/_backend/clock', { pass: Math.round(days * DAY) }),
    // Looks the order up again on each call, so tests see its current state and not the one at the
    // time of the setup.
    order: () => backend.state.ledger.orders.find(({ id }) => id === orderId),
  };
}

// Follows the status of the commission: 2 after payment and still 2 after delivery, 3 when the 31
// days have passed, and 4 after the payout. The unsettled amount includes 2 and 3, whereas payouts
// to the balance include only 4.
test('a sale earns a commission for the promoter and for the seller they work for, paid out a month after delivery', async () => {
  const { backend, shopper, earned, simulate, pass, orderId, waiting } = await soldByPromoter();
  const [own] = earned(PROMOTER);
  const [theirs] = earned(ASSIGNED_SELLER);
  expect(own).toMatchObject({ part: 'promoter', status: 2, reversedAmount: 0 });
  expect(theirs).toMatchObject({ part: 'contribution', status: 2 });
  expect(own.amount).toBeGreaterThan(theirs.amount);
  // Only the promoter's own part is added. The contribution belongs to the assigned seller and
  // counts towards that person's amount.
  expect(getUnsettledAmount(backend.state, PROMOTER)).toBe(waiting + own.amount);

  await simulate('ship', { orderId });
  await pass(1);
  await shopper.form('/api/buyer/confirm', { orderId, orderType: 1 });
  expect(earned(PROMOTER)).toMatchObject([{ status: 2 }]);
  const before = getBalance(backend.state, PROMOTER, 'money');
  await pass(31);
  expect(earned(PROMOTER)).toMatchObject([{ status: 3, amount: own.amount }]);
  // The payout date depends on the month, so the number of days to skip is calculated from the
  // current time. The additional day moves the clock past the payout.
  const payout = getPayoutDate(toMonth(backend.state.now()));
  await pass((payout - backend.state.now()) / DAY + 1);
  expect(earned(PROMOTER)).toMatchObject([{ status: 4 }]);
  // Not an exact sum, because a payout covers all earnings of its month and tax is deducted from
  // it.
  expect(getBalance(backend.state, PROMOTER, 'money')).toBeGreaterThanOrEqual(before + own.amount);
});

test('the deposit of a presale earns no commission until the final payment', async () => {
  const { backend, shopper, simulate, waiting } = await soldByPromoter(1);
  // This already includes the commission for the fridge from the setup. The presale must leave it
  // unchanged.
  const paid = getUnsettledAmount(backend.state, PROMOTER);
  const [orderId] = await placeTestOrder(shopper, [{ skuId: TEST_ITEMS.presale * 100 + 1, quantity: 1 }], {
    extra: { preSaleNotifyMobile: '13800000001' },
  });
  // Pays only the deposit. The commission stays at status 1, which `getUnsettledAmount` doesn't
  // count.
  await simulate('pay', { orderId });
  expect(paid).toBeGreaterThan(waiting);
  expect(getUnsettledAmount(backend.state, PROMOTER)).toBe(paid);
  expect(getEarnings(backend.state, PROMOTER).find(({ order }) => order.id === orderId)?.status).toBe(1);
});

test('a return takes back the commission, points and growth of the returned items', async () => {
  // Orders two pieces, so that the test can return them one at a time and check a partial return
  // first.
  const { backend, shopper, earned, simulate, pass, orderId, order } = await soldByPromoter();
  const [{ amount }] = earned(PROMOTER);
  const points = () => getBalance(backend.state, SHOPPER, 'points');
  const before = points();
  await simulate('ship', { orderId });
  await pass(1);
  await shopper.form('/api/buyer/confirm', { orderId, orderType: 1 });
  const earnedPoints = points() - before;
  expect(earnedPoints).toBeGreaterThan(0);

  const returnPieces = async (quantity: number) => {
    const line = order()?.lines[0].id ?? 0;
    await shopper.form('/api/quorvel/buyer/order/return/confirmed', {
      orderIds: line,
      orderType: 2,
      type: 3,
      reasonType: 1,
      quantity,
    });
    // The request that was just created is the last one in the ledger.
    const afterSaleId = backend.state.ledger.afterSales.at(-1)?.id;
    await simulate('decideRefundRequest', { afterSaleId, action: 'returnApplyAgree' });
    // The order matters: the return is approved, sent back and received before the refund is
    // decided. Points and growth change only when the request reaches the stage `refunded`.
    for (const step of ['buyerReturnedAt', 'sellerConfirmedAt'])
      await simulate('advanceRefundRequest', { afterSaleId, step });
    await simulate('decideRefundRequest', { afterSaleId, action: 'refund' });
  };
  await returnPieces(1);
  // Rewards are recalculated from the remaining fee and rounded down to whole yuan, so an odd
  // number loses the larger half: of 5 points, 2 would remain.
  expect(points() - before).toBe(Math.floor(earnedPoints / 2));
  // Allows a difference of 1 fen, since half of an odd amount has to be rounded.
  expect(Math.abs(earned(PROMOTER)[0].amount - amount / 2)).toBeLessThanOrEqual(1);
  await returnPieces(1);
  expect((await shopper.get('/api/quorvel/member')).body).toEqual({
    grade: 2,
    score: before,
    growthValue: 6000,
  });
  // The earning isn't removed after a full return. Its amount drops to 0, and `reversedAmount`
  // holds the whole original commission.
  expect(earned(PROMOTER)).toEqual([{ part: 'promoter', amount: 0, reversedAmount: amount, status: 0 }]);
  const { body } = await shopper.get(`/api/quorvel/order/${orderId}/detail`);
  expect(body.shopOrder.status).toBe(OrderStatus.returned);
});

test("the seed data contain a year of paid commissions, and no seller's balance was ever negative", async () => {
  const backend = createBackend();
  for (const seller of [1002, ASSIGNED_SELLER, PROMOTER, 1005, 1014]) {
    const movements = getTransactions(backend.state, seller, 'money');
    const kinds = new Set(movements.map(({ reason }) => reason.kind));
    expect([...kinds].sort()).toEqual(['payout', 'tax', 'withdrawal']);
    let balance = 0;
    // Transactions are sorted from newest to oldest, so they are reversed to add them up in the
    // order in which they happened. For a payout and its tax, which share the same time, this also
    // puts the payout first; otherwise the balance could seem negative in between.
    for (const { amount } of movements.reverse()) {
      balance += amount;
      expect(balance).toBeGreaterThanOrEqual(0);
    }
  }
});

test('a received order earns a gift certificate, and an exchange uses the smallest sufficient one', async () => {
  const { shopper, simulate, orderId, order } = await soldByPromoter(1);
  const gift = 9060101;
  const findCertificate = async () =>
    (await shopper.get('/api/quorvel/exchange/certificates/paging/user?pageNo=1&pageSize=50')).body.data.find(
      ({ id }: { id: number }) => id === orderId,
    );
  expect(await findCertificate()).toBeUndefined();
  await simulate('ship', { orderId });
  await shopper.form('/api/buyer/confirm', { orderId, orderType: 1 });
  expect(await findCertificate()).toMatchObject({ status: 0 });

  const receiverInfoId = order()?.receiver.id;
  const exchange = async (skuId: number) =>
    (await shopper.post('/api/quorvel/exchange/orders/integral/create', { skuId, receiverInfoId })).status;
  const getUsableFees = async () =>
    (await shopper.get('/api/quorvel/exchange/certificates/paging/user?pageNo=1&pageSize=50')).body.data
      .filter(({ status }: { status: number }) => status === 0)
      .map(({ orderFee }: { orderFee: number }) => orderFee);
  const before: number[] = await getUsableFees();
  expect(await exchange(gift)).toBe(200);
  // Expects the certificate with the lowest fee to be gone and the others to be untouched. The
  // filter removes every fee equal to the minimum, so this relies on the lowest fee being unique.
  expect(await getUsableFees()).toEqual(before.filter((fee) => fee !== Math.min(...before)));
  // The exchange above has used one certificate, so one fewer than the initial number uses up the
  // rest.
  for (const _ of before.slice(1)) await exchange(gift);
  // The elements are evaluated from left to right: the exchange fails because no usable
  // certificate is left, and then this order's certificate is read and has status 1 instead of 0.
  expect([await exchange(gift), await findCertificate()]).toMatchObject([400, { status: 1 }]);
});
