/** @jest-environment node */
import type { Bill } from 'app/records/bill';
import { lastMonth, monthPeriod } from 'app/records/bill/months';
import { DAY } from './records/seeded';
import { createMall } from './server';
import { visit } from './visit';

const sum = (bills: Bill[]): number =>
  bills.reduce((total, { fee = 0, deductionDtos = [] }) => total + fee - sum(deductionDtos), 0);

test("a shop's figures are the sums of the bills they open", async () => {
  const owner = await visit(createMall(), '13800000005');
  const billed = async (typeStr: string, period: object = {}) => {
    const query = new URLSearchParams({ pageNo: '1', pageSize: '999', typeStr, ...period });
    return sum((await owner.get(`/api/quorvel/o2o/settle/new/paging?${query}`)).body.data);
  };
  const { body } = await owner.get('/api/quorvel/settle/statistic');
  const [last, current] = [monthPeriod(lastMonth()), monthPeriod(new Date())];
  expect(body.sumAlreadyRebateFee).toBeGreaterThan(0);
  expect(body).toMatchObject({
    lastMonthTotalFee: await billed('111110', last),
    thisMonthTotalFee: await billed('111110', current),
    lastMonthRebate: await billed('010010', last),
    waitSettleRebate: await billed('010000'),
    sumAlreadyRebateFee: await billed('010010'),
    waitSettleRetailerContributionRebate: await billed('001000'),
  });
});

test("a shop's bill of a month holds what its figures count", async () => {
  const owner = await visit(createMall(), '13800000005');
  const { startAt, endAt } = monthPeriod(lastMonth());
  const flowed = async (path: string, flowTypes?: string) => {
    const query = new URLSearchParams({ pageNo: '1', pageSize: '999', happenedAtStart: startAt });
    query.set('happenedAtEnd', endAt);
    if (flowTypes) query.set('flowTypes', flowTypes);
    const { data }: { data: Bill[] } = (await owner.get(`/api/quorvel/settle/${path}/paging?${query}`)).body;
    return data.reduce(
      (total, { flowType = 0, flowFee = 0 }) => total + (flowType > 2 ? -flowFee : flowFee),
      0,
    );
  };
  const { body } = await owner.get('/api/quorvel/settle/statistic');
  const commission = body.lastMonthRebate + body.lastMonthRetailerContributionRebate;
  expect(commission).toBeGreaterThan(0);
  expect(await flowed('rebate/flow', '1,3,5')).toBe(commission);
  expect((await flowed('rebate/flow')) + (await flowed('flow'))).toBe(body.lastMonthTotalFee);
});

test('what a month paid out arrives in the wallet, less its tax', async () => {
  const promoter = await visit(createMall(), '13800000004');
  const month = monthPeriod(lastMonth(lastMonth())).startAt.slice(0, 7);
  await promoter.post('/_mall/clock', { pass: 15 * DAY });
  const { body } = await promoter.get(`/api/quorvel/share/orders/statistics?month=${month}`);
  const paidAt = monthPeriod(lastMonth()).startAt;
  const log = await promoter.get(
    `/api/quorvel/Wallet/Log/paging?pageNo=1&pageSize=10&type=1&happenedAtStart=${paidAt}`,
  );
  const [tax, payout]: Bill[] = log.body.data;
  expect(body.finalCommission).toBeGreaterThan(0);
  expect([payout.amount, tax.amount]).toEqual([body.beforeTaxAmount, body.taxAmount]);
  expect(body.finalCommission).toBe(body.beforeTaxAmount - body.taxAmount);
});
