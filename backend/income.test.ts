/** @jest-environment node */
import type { Bill } from 'app/domain/bill';
import { getBillText } from 'app/domain/bill/getBillText';
import { getMonthPeriod, getPreviousMonth } from 'app/domain/bill/months';
import type { ShareOrder } from 'app/domain/commission';
import type { SellerOrder, SellerRefundRow } from 'app/domain/sellerOrder';
import { createTestClient } from './createTestClient';
import { getMonthStart, getNextMonth, toMonth } from './domain/months';
import { DAY, HOUR } from './domain/seededRandom';
import { TEST_SELLER_ORDERS } from './domain/seedOrders/testSellerOrders';
import { createBackend } from './server';

/**
 * Deductions are bills too, so the function calls itself and subtracts the result. A fee of 100
 * with a deduction of 30 counts as 70. Missing fees count as 0 and missing deductions as none.
 */
const sum = (bills: Bill[]): number =>
  bills.reduce((total, { fee = 0, deductionDtos = [] }) => total + fee - sum(deductionDtos), 0);

test("a shop's income statistics are the sums of the bills that they open", async () => {
  const owner = await createTestClient(createBackend(), '13800000005');
  // Without a period, the bills of all months are requested. The large page size is meant to get
  // every bill on one page, since the sum would otherwise miss some.
  const billed = async (typeStr: string, period: object = {}) => {
    const query = new URLSearchParams({ pageNo: '1', pageSize: '999', typeStr, ...period });
    return sum((await owner.get(`/api/quorvel/o2o/settle/new/paging?${query}`)).body.data);
  };
  const sold = async (period: object) => {
    const query = new URLSearchParams({ size: '999', sourceStr: '1,3', ...period });
    const { data } = (await owner.get(`/api/quorvel/seller/order/paging?${query}`)).body;
    return data.reduce((total: number, { shopOrder }: SellerOrder) => total + shopOrder.fee, 0);
  };
  const { body } = await owner.get('/api/quorvel/settle/statistic');
  const [last, current] = [getMonthPeriod(getPreviousMonth()), getMonthPeriod(new Date())];
  // Without this check, the comparisons below could also succeed if everything were 0.
  expect(body.sumAlreadyRebateFee).toBeGreaterThan(0);
  // The expected values come from the same lists that a user can open, not from fixed numbers, so
  // changed sample data doesn't break the test.
  expect(body).toMatchObject({
    lastMonthTotalFee: await billed('111110', last),
    thisMonthTotalFee: await billed('111110', current),
    lastMonthRebate: await billed('010010', last),
    waitSettleRebate: await billed('010000'),
    sumAlreadyRebateFee: await billed('010010'),
    waitSettleRetailerContributionRebate: await billed('001000'),
    lastMonthQuorvelSaleFee: await sold(last),
    thisMonthQuorvelSaleFee: await sold(current),
  });
});

test("a shop's bills of a month add up to its monthly statistics", async () => {
  const owner = await createTestClient(createBackend(), '13800000005');
  const { startAt, endAt } = getMonthPeriod(getPreviousMonth());
  // Without `flowTypes`, the parameter is left out completely instead of being sent empty.
  const flowed = async (path: string, flowTypes?: string) => {
    const query = new URLSearchParams({ pageNo: '1', pageSize: '999', happenedAtStart: startAt });
    query.set('happenedAtEnd', endAt);
    if (flowTypes) query.set('flowTypes', flowTypes);
    const { data }: { data: Bill[] } = (await owner.get(`/api/quorvel/settle/${path}/paging?${query}`)).body;
    // The amounts have no sign here; the type decides it. Types above 2 are subtracted, so 500 of
    // type 1 and 200 of type 3 add up to 300.
    return data.reduce(
      (total, { flowType = 0, flowFee = 0 }) => total + (flowType > 2 ? -flowFee : flowFee),
      0,
    );
  };
  const { body } = await owner.get('/api/quorvel/settle/statistic');
  expect(body.lastMonthRebate).toBeGreaterThan(0);
  expect(await flowed('rebate/flow', '1,3,5')).toBe(body.lastMonthRebate);
  // The total needs both lists, since neither the rebates nor the other transactions are complete
  // on their own.
  expect((await flowed('rebate/flow')) + (await flowed('flow'))).toBe(body.lastMonthTotalFee);
});

test('on the first of a month, the bills show only past transactions, and the estimate shows more', async () => {
  const backend = createBackend();
  const owner = await createTestClient(backend, '13800000005');
  // The month comes from the backend's clock, which can differ from that of the test.
  const month = getNextMonth(toMonth(backend.state.now()));
  // The clock takes a duration, so the current time is subtracted from the target, one hour into
  // the new month. So little time has passed then that most of the month is still ahead.
  await owner.post('/_backend/clock', { pass: getMonthStart(month) + HOUR - backend.state.now() });
  const [startAt, until] = [`${month}-01`, `${getNextMonth(month)}-01`];
  const rowsOf = async (path: string, query: string): Promise<Bill[]> =>
    (await owner.get(`/api/quorvel/${path}?pageNo=1&${query}`)).body.data;
  const settled = `startAt=${startAt}&endAt=${until}`;
  const flowed = `pageSize=99&happenedAtStart=${startAt}&happenedAtEnd=${until}`;
  // Four lists are joined here, and even together they must have fewer rows than the two
  // estimates.
  const bills = [
    await rowsOf('o2o/settle/new/paging', `pageSize=99&type=2&typeStr=111110&${settled}`),
    await rowsOf('o2o/settle/new/payCommision/paging', `pageSize=99&typeStr=011010&source=2&${settled}`),
    await rowsOf('settle/rebate/flow/paging', flowed),
    await rowsOf('settle/flow/paging', `${flowed}&accountGoal=2`),
  ].flat();
  // These requests have no `pageSize`. The second one is otherwise the same as its counterpart
  // above, so this parameter alone makes the difference there.
  const estimates = [
    await rowsOf('o2o/settle/new/paging', `typeStr=111110&${settled}`),
    await rowsOf('o2o/settle/new/payCommision/paging', `typeStr=011010&source=2&${settled}`),
  ];
  // Checked one by one, because a joined list could hide that one of the estimates is empty.
  for (const rows of estimates) expect(rows.length).toBeGreaterThan(0);
  expect(bills.length).toBeLessThan(estimates.flat().length);
  // Rows have their time in either `createdAt` or `happenedAt`. Estimates are included: they may
  // have more rows, but none from the future.
  for (const bill of [...bills, ...estimates.flat()])
    expect(bill.createdAt ?? bill.happenedAt).toBeLessThanOrEqual(backend.state.now());
});

test.each([
  ['a promoter', '13800000004'],
  ['a partner shop', '13800000005'],
])('the monthly commission of %s arrives in the wallet, minus tax', async (_, mobile) => {
  const seller = await createTestClient(createBackend(), mobile);
  // The clock must move before the log is requested, so that last month's commission has been paid
  // by then.
  await seller.post('/_backend/clock', { pass: 15 * DAY });
  // Cuts the year and month from the start of the period, as the statistics expect a month without
  // a day.
  const month = getMonthPeriod(getPreviousMonth()).startAt.slice(0, 7);
  const { body } = await seller.get(`/api/quorvel/share/orders/statistics?month=${month}`);
  const log = await seller.get(
    `/api/quorvel/Wallet/Log/paging?pageNo=1&pageSize=10&type=1&happenedAtStart=${getMonthPeriod(new Date()).startAt}`,
  );
  // Relies on the order of the log: the tax is the first row, the payout the second.
  const [tax, payout]: Bill[] = log.body.data;
  expect(body.taxAmount).toBeGreaterThan(0);
  expect(body.taxAmount).toBeLessThan(body.beforeTaxAmount / 10);
  expect(tax.amount).toBe(body.taxAmount);
  // The payout is the amount before tax, because the tax is a separate row. With 1000 before tax
  // and 60 tax, the final commission is 940.
  expect(payout.amount).toBeGreaterThanOrEqual(body.beforeTaxAmount);
  expect(body.finalCommission).toBe(body.beforeTaxAmount - body.taxAmount);
});

test('a shop sees commissions paid to promoters as deductions, and their refunds as income', async () => {
  const owner = await createTestClient(createBackend(), '13800000005');
  const { body } = await owner.get(
    '/api/quorvel/o2o/settle/new/payCommision/paging?pageNo=1&pageSize=999&typeStr=011010&source=2',
  );
  const paid: Bill[] = body.data;
  // Refunds aren't rows of their own but are nested in the bills that they reduce.
  const returned = paid.flatMap(({ deductionDtos = [] }) => deductionDtos);
  expect(returned.length).toBeGreaterThan(0);
  for (const bill of paid) {
    // A payment must be a deduction with and without the payer's options, as both calls have to
    // agree.
    expect(getBillText(bill, {}).isDeduction).toBe(true);
    expect(getBillText(bill, { kind: 'goods', isPayerView: true }).isDeduction).toBe(true);
  }
  for (const bill of returned) expect(getBillText(bill, { isDeducted: true }).isDeduction).toBe(false);
});

test('an order pays the shop the amount that was shown before the payment', async () => {
  const owner = await createTestClient(createBackend(), '13800000005');
  const orderId = TEST_SELLER_ORDERS.unpaid;
  const payment = async () => {
    const { body } = await owner.get(`/api/quorvel/seller/order/${orderId}/detail`);
    return body.quorvelSkuOrderAndOperationReforms[0].skuOrderAndOperations[0].skuOrder.paymentFee;
  };
  // Must be read before the payment event, which changes the order.
  const promised = await payment();
  await owner.post('/_backend/events/pay', { orderId });
  // Comparing both amounts with a fixed number also catches the case that they are equal but
  // wrong.
  expect([promised, await payment()]).toEqual([36_800, 36_800]);
});

test('a shop and its promoter see the same commission on a refund', async () => {
  // Both clients share one backend, otherwise they would see separate data.
  const backend = createBackend();
  const [owner, promoter] = [
    await createTestClient(backend, '13800000005'),
    await createTestClient(backend, '13800000014'),
  ];
  const rows = async (client: typeof owner, path: string) =>
    (await client.get(`/api/quorvel/${path}?pageNo=1&pageSize=999`)).body.data;
  const requests: SellerRefundRow[] = await rows(owner, 'seller/refund/paging');
  const refunds: ShareOrder[] = await rows(promoter, 'share/refunds');
  // Reduces the shop's refunds to pairs of order item and commission, so that they can be compared
  // with the promoter's differently structured rows. Only commissions of type 1 count here.
  const paidBack = requests.flatMap(({ skuOrders }) =>
    skuOrders.flatMap(({ id, quorvelSkuRefundCommissionInfo = [] }) =>
      quorvelSkuRefundCommissionInfo
        .filter(({ commissionType }) => commissionType === 1)
        .map(({ commission }) => [id, commission]),
    ),
  );
  // An empty list would be contained in any other, so the last check needs actual pairs.
  expect(paidBack.length).toBeGreaterThan(1);
  // `shareSkuOrder` can be a single object or a list; wrapping and flattening it handles both.
  const lost = refunds.flatMap(({ shareSkuOrder = [], commission }) =>
    [shareSkuOrder].flat().map(({ skuOrderId }) => [skuOrderId, commission]),
  );
  // The promoter may have more refunds than this shop's, but none of the shop's may be absent.
  expect(lost).toEqual(expect.arrayContaining(paidBack));
});
