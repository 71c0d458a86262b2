import type { Bill } from 'app/domain/bill';
import { type BillView, getBillText } from './getBillText';
import { getMonthPeriod, getPreviousMonth, parseMonth } from './months';

const bill = (fields: Partial<Bill>): Bill => ({ id: 1, shopOrderId: 71, afterSaleId: 81, ...fields });

test.each<[string, Partial<Bill>, BillView, string, string | undefined, '+' | '-']>([
  ['a commission', { flowType: 1 }, { kind: 'commission' }, '增加 - 曜岑货源商家佣金', '订单号 71', '+'],
  [
    'one set off',
    { flowType: 5, extraJson: '' },
    { kind: 'commission' },
    '扣除 - 抵扣往期垫付佣金',
    '售后单号 81',
    '-',
  ],
  [
    "a promoter's",
    { flowType: 1 },
    { kind: 'commission', hidesOrder: true },
    '增加 - 曜岑货源商家佣金',
    undefined,
    '+',
  ],
  [
    'what a shop earned',
    { flowType: 2 },
    { kind: 'shopCommission' },
    '增加 - 曜岑货源会员激励',
    '订单号 71',
    '+',
  ],
  [
    "a shop's goods, told as a wallet would",
    { flowType: 5, type: '1', source: 2, remark: '结算', extraJson: '{}' },
    { kind: 'shopGoods' },
    '扣除 - 商家货源商家货款',
    '售后单号 81',
    '-',
  ],
  [
    'goods sold',
    { type: '1', quorvelO2oSettleNewretail: { type: 1, feeType: 1 } },
    { kind: 'goods' },
    '增加 - 曜岑货源货款',
    undefined,
    '+',
  ],
  [
    'the same for who pays',
    { type: '1', quorvelO2oSettleNewretail: { type: 2, feeType: 2 } },
    { kind: 'goods', isPayerView: true },
    '增加 - 商家货源佣金',
    undefined,
    '-',
  ],
  [
    'a part taken back',
    { flowType: 3 },
    { kind: 'commission', isDeducted: true },
    '扣除 - 曜岑货源商家佣金',
    '售后单号 81',
    '-',
  ],
  [
    'the same for who pays',
    { flowType: 3 },
    { kind: 'commission', isDeducted: false },
    '增加 - 曜岑货源商家佣金',
    '订单号 71',
    '+',
  ],
  ['an unknown kind', { flowType: 9, remark: '调整' }, { kind: 'commission' }, '调整', '售后单号 81', '-'],
  [
    'paid to a promoter',
    { type: '1', source: 2, remark: '支付佣金' },
    { kind: 'goods', isPayerView: true },
    '支付佣金',
    '订单号 71',
    '-',
  ],
  ['what a shop paid', { flowType: 5, source: 2, remark: '支付佣金' }, {}, '支付佣金', '订单号 71', '-'],
  [
    'a withdrawal',
    { extraJson: '{"bankName":"招商银行","bankAccountNumber":"622588001234"}' },
    { kind: 'withdrawal' },
    '提现',
    '招商银行（1234）',
    '-',
  ],
  ['one to an unknown account', { extraJson: 'broken' }, { kind: 'withdrawal' }, '提现', '（）', '-'],
])('%s', (_, fields, view, title, about, sign) => {
  const text = getBillText(bill(fields), view);
  expect([text.title, text.subject, text.isDeduction ? '-' : '+']).toEqual([title, about, sign]);
});

test("the first amount that is more than nothing counts, but in a shop's own list its one field", () => {
  const happenedAt = new Date(2026, 2, 1, 9, 5, 7).getTime();
  const both = bill({ fee: 0, amount: 1500, flowFee: 900, createdAt: 0, happenedAt });
  expect(getBillText(both, { kind: 'commission' })).toMatchObject({ amount: 1500 });
  expect(getBillText(both, { kind: 'shopCommission' })).toMatchObject({
    amount: 900,
    time: '03-01 09:05:07',
  });
});

test.each([
  [new Date(2019, 11, 31), '2019-12-01', '2020-01-01', '2019-11-01'],
  [new Date(2020, 2, 31), '2020-03-01', '2020-04-01', '2020-02-01'],
])('the month of %s', (date, startAt, endAt, before) => {
  expect(getMonthPeriod(date)).toEqual({ startAt, endAt });
  expect(getMonthPeriod(getPreviousMonth(date)).startAt).toBe(before);
});

test.each([
  ['2026-02', '2026-02-01'],
  ['2026-2', '2026-02-01'],
  ['2026-02-31', undefined],
  [undefined, undefined],
])('a route names the month %s', (name, startAt) => {
  const month = parseMonth(name);
  expect(month && getMonthPeriod(month).startAt).toBe(startAt);
});
