/*
 * Checks the seller's rules through what a seller gets to see: settlements, deductions, progress,
 * status, buttons and the price field. The tables list only the fields that matter to a case, and
 * small builders and casts complete them. Settlements are compared as one string, so their order
 * and labels count too.
 */
import type { AfterSaleRecord } from 'app/domain/afterSale';
import type { LineCommission, SellerLine, SellerOrder, SellerRefundRow } from 'app/domain/sellerOrder';
import { limitTypedPrice, parseNewPrice } from './newPrice';
import { getSellerLineOperations } from './operations';
import { getSellerOrderProgress, getSellerRefundProgress } from './progress';
import { getDeductions, getSettlements, type Settlement } from './settlements';
import { getSellerStatusText } from './status';

/**
 * An empty or undefined status still gets its separator, so one expected text below ends with a
 * space.
 */
const formatSettlements = (settlements: Settlement[]) =>
  settlements.map(({ label, fee, status }) => [label, fee, status].join(' ')).join(', ');

const commission = (commissionType: number, amount: number, commissionStatus = 1): LineCommission => ({
  commissionType,
  commission: amount,
  commissionStatus,
});

// The optional last number is the `refererType`. For the shop's own goods, the commissions 60 and
// 40 add up to 100.
test.each<[string, string, Partial<SellerLine['skuOrder']>, LineCommission[], number?]>([
  [
    'adds up the commissions that the shop earns',
    '佣金总额 350 待结算',
    {},
    [commission(0, 100), commission(0, 250, 3)],
  ],
  [
    'has another label for commissions on the sales of promoters',
    '曜推客贡献佣金总额 100 已结算',
    {},
    [commission(0, 100, 3)],
    9,
  ],
  [
    "leaves out commissions of 0 and, for the brand's goods, those paid to promoters",
    '',
    {},
    [commission(1, 100), commission(0, 0)],
  ],
  [
    "lists the payment for the shop's own goods, and the commissions that it pays",
    '货款总额 9000 应结算, 支付佣金总额 100 不满足条件',
    { source: 2, fee: 9900, paymentFee: 9000, paymentStatus: 2, commissionStatus: 0 },
    [commission(1, 60, 3), commission(3, 40)],
  ],
  [
    "shows the price of the shop's own goods if their payment is unknown",
    '货款总额 9900 ',
    { source: 2, fee: 9900 },
    [],
  ],
])('getSettlements %s', (_, text, skuOrder, quorvelSkuCommissionInfo, refererType = 0) => {
  // The spread comes last, so a case has source 1 unless it sets its own.
  const line = { skuOrder: { source: 1, ...skuOrder }, quorvelSkuCommissionInfo } as SellerLine;
  expect(formatSettlements(getSettlements(line, { refererType }))).toBe(text);
});

test.each([
  ['a paid refund before shipping', 1, 7, '扣除货款金额 800 已结算, 返还支付佣金总额 10 已结算'],
  ['a return in progress', 3, 4, '扣除货款金额 500 待结算, 返还支付佣金总额 10 待结算'],
] as const)('getDeductions for %s (type %i, status %i) returns "%s"', (_, type, status, text) => {
  // The line's fee (800) differs from the request's (500), so the expected text shows which one
  // was deducted.
  const line = { source: 2, fee: 800, quorvelSkuRefundCommissionInfo: [commission(2, 10)] };
  expect(
    formatSettlements(
      getDeductions(line as SellerRefundRow['skuOrders'][number], { type, status, fee: 500 }),
    ),
  ).toBe(text);
});

const paid = { status: 1, paidAt: 2 };
const orderOf = ({ shopOrder, ...more }: object & { shopOrder?: object }) =>
  ({ shopOrder: { status: 0, createdAt: 1, ...shopOrder }, ...more }) as SellerOrder;
const presale = { shopOrder: { depositFee: 100 }, isPresale: true };

// Status and step can differ: a review time moves the step to the end while the status is still
// 待收货. In the last case `confirmAt` is set, but a presale counts as confirmed only by its order
// status, so the step stays at shipping.
test.each([
  ['an unpaid order', '待付款', '提交订单', {}],
  ['an order with an unknown status', '维护99', '提交订单', { shopOrder: { status: 99 } }],
  ['a presale before the deposit', '待支付定金', '提交订单', presale],
  ['a presale after the deposit', '已支付定金', '支付定金', { ...presale, payments: [paid] }],
  [
    'a presale whose final payment is due',
    '待支付尾款',
    '支付定金',
    { ...presale, payments: [paid], isFinalPay: true },
  ],
  [
    'a shipped order with a review',
    '待收货',
    '用户评价',
    { shopOrder: { status: 2 }, payment: paid, shipAt: 3, commentAt: 5 },
  ],
  [
    'a shipped presale',
    '待收货',
    '商家发货',
    { ...presale, shopOrder: { status: 2 }, shipAt: 3, confirmAt: 4 },
  ],
])('for %s, the seller sees the status "%s" and the current step "%s"', (_, status, step, given) => {
  const order = orderOf(given);
  const { steps, current } = getSellerOrderProgress(order);
  expect([getSellerStatusText(order), steps[current].name]).toEqual([status, step]);
});

test.each([
  ["the shop's own goods", 2, { sellerRejectedAt: 2 }, '商家审核', 3],
  ["the brand's goods", 1, { sellerAgreedAt: 2, quorvelRejectedAt: 3 }, '曜岑审核', 4],
  ["the brand's goods from a partner shop", 3, { refundedAt: 5 }, '发起退款', 4],
  ["the brand's goods", 1, undefined, '提交申请', 4],
])(
  'the current step of a request for %s (source %i) with the times %j is "%s"',
  (_, source, afterSaleTimeRecord, step, count) => {
    // Without times, `createdAt` alone marks the first step as reached. The brand's step exists
    // only for sources 1 and 3, hence 3 or 4 steps.
    const request = { afterSale: { source, createdAt: 1 }, afterSaleTimeRecord } as AfterSaleRecord;
    const { steps, current } = getSellerRefundProgress(request);
    expect([steps[current].name, steps.length]).toEqual([step, count]);
  },
);

test.each([
  ['确认发货 修改价格', 0],
  ['确认发货', 100],
])('getSellerLineOperations returns "%s" if the deposit is %i', (texts, depositFee) => {
  // `toString` is an inherited name, which a lookup with `in` would accept as a button.
  // `returnApply` has a label but belongs to the buyer here. The buttons keep this order, not that
  // of the label table.
  const skuOrderOperations = [
    { text: 'ship', operator: ['seller'] },
    { text: 'modifyPrice', operator: ['seller'] },
    { text: 'toString', operator: ['seller'] },
    { text: 'returnApply', operator: ['buyer'] },
  ];
  const skuOrder = { depositFee } as SellerLine['skuOrder'];
  const buttons = getSellerLineOperations({ skuOrder, skuOrderOperations }).map(({ text }) => text);
  expect(buttons.join(' ')).toBe(texts);
});

test.each<[string, string[], string, number | '']>([
  ['accepts a price digit by digit', ['', '1', '19', '19.', '19.9', '19.99'], '19.99', 1999],
  ['caps the price at the maximum', ['2000'], '1500.00', 150_000],
  ['ignores letters', ['12', '12x'], '12', 1200],
  ['accepts edits of the formatted initial price', ['1,234.0'], '1234.0', 123_400],
  ['can be empty', [''], '', ''],
  ['accepts 0', ['0'], '0', 0],
])('the price field %s', (_, typed, text, fee) => {
  // Each text is typed over the previous result, so "12x" falls back to "12". The maximum is
  // 150,000 fen, so 2000 yuan becomes "1500.00".
  const typedText = typed.reduce((before, next) => limitTypedPrice(before, next, 150_000), '1,234.00');
  expect([typedText, parseNewPrice(typedText)]).toEqual([text, fee]);
});
