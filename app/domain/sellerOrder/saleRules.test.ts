import type { AfterSaleRecord } from 'app/domain/afterSale';
import type { LineCommission, SellerLine, SellerOrder, SellerRefundRow } from 'app/domain/sellerOrder';
import { limitTypedPrice, parseNewPrice } from './newPrice';
import { getSellerLineOperations } from './operations';
import { getSellerOrderProgress, getSellerRefundProgress } from './progress';
import { getDeductions, getSettlements, type Settlement } from './settlements';
import { getSellerStatusText } from './status';

const told = (settlements: Settlement[]) =>
  settlements.map(({ label, fee, status }) => [label, fee, status].join(' ')).join(', ');

const commission = (commissionType: number, amount: number, commissionStatus = 1): LineCommission => ({
  commissionType,
  commission: amount,
  commissionStatus,
});

test.each<[string, Partial<SellerLine['skuOrder']>, LineCommission[], number?]>([
  ['佣金总额 350 待结算', {}, [commission(0, 100), commission(0, 250, 3)]],
  ['曜推客贡献佣金总额 100 已结算', {}, [commission(0, 100, 3)], 9],
  ['', {}, [commission(1, 100), commission(0, 0)]],
  [
    '货款总额 9000 应结算, 支付佣金总额 100 不满足条件',
    { source: 2, fee: 9900, paymentFee: 9000, paymentStatus: 2, commissionStatus: 0 },
    [commission(1, 60, 3), commission(3, 40)],
  ],
  ['货款总额 9900 ', { source: 2, fee: 9900 }, []],
])('a line brings the shop: %s', (text, skuOrder, quorvelSkuCommissionInfo, refererType = 0) => {
  const line = { skuOrder: { source: 1, ...skuOrder }, quorvelSkuCommissionInfo } as SellerLine;
  expect(told(getSettlements(line, { refererType }))).toBe(text);
});

test.each([
  [1, 7, '扣除货款金额 800 已结算, 返还支付佣金总额 10 已结算'],
  [3, 4, '扣除货款金额 500 待结算, 返还支付佣金总额 10 待结算'],
] as const)('a request of type %i at %i takes back: %s', (type, status, text) => {
  const line = { source: 2, fee: 800, quorvelSkuRefundCommissionInfo: [commission(2, 10)] };
  expect(told(getDeductions(line as SellerRefundRow['skuOrders'][number], { type, status, fee: 500 }))).toBe(
    text,
  );
});

const paid = { status: 1, paidAt: 2 };
const orderOf = ({ shopOrder, ...more }: object & { shopOrder?: object }) =>
  ({ shopOrder: { status: 0, createdAt: 1, ...shopOrder }, ...more }) as SellerOrder;
const presold = { shopOrder: { depositFee: 100 }, isPresale: true };

test.each([
  ['待付款', '提交订单', {}],
  ['维护99', '提交订单', { shopOrder: { status: 99 } }],
  ['待支付定金', '提交订单', presold],
  ['已支付定金', '支付定金', { ...presold, payments: [paid] }],
  ['待支付尾款', '支付定金', { ...presold, payments: [paid], isFinalPay: true }],
  ['待收货', '用户评价', { shopOrder: { status: 2 }, payment: paid, shipAt: 3, commentAt: 5 }],
  ['待收货', '商家发货', { ...presold, shopOrder: { status: 2 }, shipAt: 3, confirmAt: 4 }],
])('an order reads %s and has come as far as %s', (status, step, given) => {
  const order = orderOf(given);
  const { steps, current } = getSellerOrderProgress(order);
  expect([getSellerStatusText(order), steps[current].name]).toEqual([status, step]);
});

test.each([
  [2, { sellerRejectedAt: 2 }, '商家审核', 3],
  [1, { sellerAgreedAt: 2, quorvelRejectedAt: 3 }, '曜岑审核', 4],
  [3, { refundedAt: 5 }, '发起退款', 4],
  [1, undefined, '提交申请', 4],
])('a request over source %i with %j stands at %s', (source, afterSaleTimeRecord, step, count) => {
  const request = { afterSale: { source, createdAt: 1 }, afterSaleTimeRecord } as AfterSaleRecord;
  const { steps, current } = getSellerRefundProgress(request);
  expect([steps[current].name, steps.length]).toEqual([step, count]);
});

test.each([
  ['确认发货 修改价格', 0],
  ['确认发货', 100],
])('a seller may: %s, with a deposit of %i', (texts, depositFee) => {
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
  ['digit by digit', ['', '1', '19', '19.', '19.9', '19.99'], '19.99', 1999],
  ['above the most', ['2000'], '1500.00', 150_000],
  ['a letter', ['12', '12x'], '12', 1200],
  ['by deleting the end of the opening price', ['1,234.0'], '1234.0', 123_400],
  ['nothing', [''], '', ''],
  ['as a gift', ['0'], '0', 0],
])('a price is typed %s', (_, typed, text, fee) => {
  const stands = typed.reduce((before, next) => limitTypedPrice(before, next, 150_000), '1,234.00');
  expect([stands, parseNewPrice(stands)]).toEqual([text, fee]);
});
