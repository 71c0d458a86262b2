/*
 * Checks the texts, amounts and dates of account statement rows. Each table row passes a partial
 * bill and a view to `getBillText` and compares the title, subject and sign, while a separate test
 * covers the amount and time. The month tests turn a date or route param into a period and compare
 * its first days as strings. The tests share no changing state, so their order doesn't matter.
 */
import type { Bill } from 'app/domain/bill';
import { type BillView, getBillText } from './getBillText';
import { getMonthPeriod, getPreviousMonth, parseMonth } from './months';

/**
 * Both order numbers are set by default, so the subject shows which one was picked: 71 for income,
 * 81 for a deduction. A row without a subject proves that the number was left out, not that it was
 * missing.
 */
const bill = (fields: Partial<Bill>): Bill => ({ id: 1, shopOrderId: 71, afterSaleId: 81, ...fields });

// `getHeading` tests `type` "1" first, then `extraJson`, then the list kind. With `source` 2, the
// title comes from `remark` and the order number is shown even where the view would hide it. The
// sign can differ from the wording: a commission seen by its payer reads 增加 but counts as "-".
test.each<[string, Partial<Bill>, BillView, string, string | undefined, '+' | '-']>([
  ['a commission', { flowType: 1 }, { kind: 'commission' }, '增加 - 曜岑货源商家佣金', '订单号 71', '+'],
  [
    'a commission offset against an earlier advance',
    { flowType: 5, extraJson: '' },
    { kind: 'commission' },
    '扣除 - 抵扣往期垫付佣金',
    '售后单号 81',
    '-',
  ],
  [
    'a commission in a list without order numbers',
    { flowType: 1 },
    { kind: 'commission', hidesOrder: true },
    '增加 - 曜岑货源商家佣金',
    undefined,
    '+',
  ],
  [
    'a member reward of a partner shop',
    { flowType: 2 },
    { kind: 'shopCommission' },
    '增加 - 曜岑货源会员激励',
    '订单号 71',
    '+',
  ],
  [
    "a deduction in a partner shop's list, where `type`, `source` and `remark` are ignored",
    { flowType: 5, type: '1', source: 2, remark: '结算', extraJson: '{}' },
    { kind: 'shopGoods' },
    '扣除 - 商家货源商家货款',
    '售后单号 81',
    '-',
  ],
  [
    'a payment for goods',
    { type: '1', quorvelO2oSettleNewretail: { type: 1, feeType: 1 } },
    { kind: 'goods' },
    '增加 - 曜岑货源货款',
    undefined,
    '+',
  ],
  [
    'a commission, seen by the shop that pays it',
    { type: '1', quorvelO2oSettleNewretail: { type: 2, feeType: 2 } },
    { kind: 'goods', isPayerView: true },
    '增加 - 商家货源佣金',
    undefined,
    '-',
  ],
  [
    'a commission that was taken back',
    { flowType: 3 },
    { kind: 'commission', isDeducted: true },
    '扣除 - 曜岑货源商家佣金',
    '售后单号 81',
    '-',
  ],
  [
    'a commission that the outer bill shows as income',
    { flowType: 3 },
    { kind: 'commission', isDeducted: false },
    '增加 - 曜岑货源商家佣金',
    '订单号 71',
    '+',
  ],
  [
    'an unknown kind, with the title from the server',
    { flowType: 9, remark: '调整' },
    { kind: 'commission' },
    '调整',
    '售后单号 81',
    '-',
  ],
  [
    'a commission paid to a promoter',
    { type: '1', source: 2, remark: '支付佣金' },
    { kind: 'goods', isPayerView: true },
    '支付佣金',
    '订单号 71',
    '-',
  ],
  [
    'a commission paid by a partner shop, outside of a list',
    { flowType: 5, source: 2, remark: '支付佣金' },
    {},
    '支付佣金',
    '订单号 71',
    '-',
  ],
  [
    'a withdrawal',
    { extraJson: '{"bankName":"招商银行","bankAccountNumber":"622588001234"}' },
    { kind: 'withdrawal' },
    '提现',
    '招商银行（1234）',
    '-',
  ],
  [
    'a withdrawal with invalid account data',
    { extraJson: 'broken' },
    { kind: 'withdrawal' },
    '提现',
    '（）',
    '-',
  ],
])('getBillText returns the texts of %s', (_, fields, view, title, about, sign) => {
  const text = getBillText(bill(fields), view);
  expect([text.title, text.subject, text.isDeduction ? '-' : '+']).toEqual([title, about, sign]);
});

test("getBillText shows the first amount that isn't 0, but always `flowFee` in lists of partner shops", () => {
  const happenedAt = new Date(2026, 2, 1, 9, 5, 7).getTime();
  // `fee` 0 falls through to `amount`, giving 1500. Partner shop lists read only `flowFee` and
  // `happenedAt`, so they give 900 and ignore `createdAt`.
  const billWithAllAmounts = bill({ fee: 0, amount: 1500, flowFee: 900, createdAt: 0, happenedAt });
  expect(getBillText(billWithAllAmounts, { kind: 'commission' })).toMatchObject({ amount: 1500 });
  expect(getBillText(billWithAllAmounts, { kind: 'shopCommission' })).toMatchObject({
    amount: 900,
    time: '03-01 09:05:07',
  });
});

// Both dates are the 31st, because subtracting a month from March 31 without first going to day 1
// would overflow February and land in March again. December also checks that both ends can fall in
// different years.
test.each([
  ['2019-12-01', '2020-01-01', '2019-11-01', new Date(2019, 11, 31)],
  ['2020-03-01', '2020-04-01', '2020-02-01', new Date(2020, 2, 31)],
])(
  'getMonthPeriod returns %s to %s (exclusive), and the month before starts on %s',
  (startAt, endAt, previousStartAt, date) => {
    expect(getMonthPeriod(date)).toEqual({ startAt, endAt });
    expect(getMonthPeriod(getPreviousMonth(date)).startAt).toBe(previousStartAt);
  },
);

// The pattern must match the whole string, so a full date is rejected instead of being cut to its
// month.
test.each([
  ['2026-02', '2026-02-01'],
  ['2026-2', '2026-02-01'],
  ['2026-02-31', undefined],
  [undefined, undefined],
])('parses the month %j as %j', (name, startAt) => {
  const month = parseMonth(name);
  expect(month && getMonthPeriod(month).startAt).toBe(startAt);
});
