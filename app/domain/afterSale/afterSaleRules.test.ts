import type { AfterSaleRecord, AfterSaleRow, AfterSaleTimeRecord } from 'app/domain/afterSale';
import { getRefundEvents, getRefundSteps } from './progress';
import { getRefundReasons } from './reasons';
import {
  getFullRefund,
  type RefundAmount,
  validateRefund,
  withTypedAmount,
  withTypedQuantity,
} from './refundAmount';
import { getRefundedLinesFee, getRefundStatusText } from './status';

const limits = { maxCanRefundFee: 30_000, maxRefundQuantity: 3 };

test.each<[string, string[], Partial<RefundAmount>]>([
  ['two of three pieces', ['2'], { quantity: '2', amount: '200.00' }],
  ['more pieces than there are', ['2', '9'], { quantity: '3', amount: '300.00' }],
  ['no pieces on the way to another number', ['2', ''], { quantity: '', amount: '200.00' }],
  ['something else', ['2', 'x'], { quantity: '2', amount: '200.00' }],
])('%s give back their part', (_, typed, claim) => {
  const begun = getFullRefund(limits);
  expect(typed.reduce((now, text) => withTypedQuantity(now, text, limits), begun)).toMatchObject(claim);
});

test.each([
  ['250', '200.00'],
  ['150.5', '150.5'],
  ['150.555', '200.00'],
  ['', ''],
])('with 200.00 at most, "%s" stands as %s', (typed, amount) => {
  expect(withTypedAmount({ quantity: '2', amount: '200.00', maxAmount: '200.00' }, typed).amount).toBe(
    amount,
  );
});

const reason = { value: 4, name: '质量问题' };

test.each<[Parameters<typeof validateRefund>[0], string | undefined]>([
  [{ kind: '3', quantity: '', amount: '0' }, '请选择原因'],
  [{ kind: '3', quantity: '', amount: '0', reason }, '退款金额为大于0的数字,请输入退款金额'],
  [{ kind: '3', quantity: '', amount: '1', reason }, '请输入退货数量'],
  [{ kind: '2', quantity: '', amount: '1', reason }, undefined],
  [{ kind: '1', quantity: '', amount: '', reason }, undefined],
])('%j lacks: %s', (asked, problem) => {
  expect(validateRefund(asked)).toBe(problem);
});

test('a review pays only where the shop promised it', () => {
  const offered = (hasCashBack: boolean) => getRefundReasons('2', { hasCashBack }).map(({ value }) => value);
  expect([offered(true), offered(false)]).toEqual([
    [15, 8, 16, 5],
    [15, 8, 5],
  ]);
});

interface Given {
  type?: number;
  source?: number;
  orderType?: number;
  lineSource?: number;
  status?: number;
  times: AfterSaleTimeRecord;
}

const recordOf = ({ type = 3, source = 1, orderType = 2, lineSource = 1, status, times }: Given) =>
  ({
    afterSale: { type, source, orderType, status, createdAt: 1 },
    afterSaleTimeRecord: times,
    skuOrderList: [{ source: lineSource }],
  }) as AfterSaleRecord;

const SENT = '申请已提交，请耐心等待审核。';

test.each<[string, Given, string, string[]]>([
  ["the shop's yes isn't enough", { times: { sellerAgreedAt: 2 } }, '提交申请', [SENT]],
  [
    "the maker's is",
    { times: { sellerAgreedAt: 2, quorvelAgreedAt: 3 } },
    '审核通过',
    ['售后审核已通过', SENT],
  ],
  [
    'the maker refuses',
    { times: { sellerAgreedAt: 2, quorvelRejectedAt: 3 } },
    '商家拒绝',
    ['售后审核未通过', SENT],
  ],
  [
    'the store delivered it itself',
    { source: 3, lineSource: 2, times: { sellerAgreedAt: 2 } },
    '审核通过',
    ['售后审核已通过', SENT],
  ],
  [
    'a whole order',
    { type: 1, orderType: 1, times: { sellerRejectedAt: 2 } },
    '商家拒绝',
    ['售后审核未通过', SENT],
  ],
  [
    'the money went out',
    { source: 2, times: { sellerAgreedAt: 2, buyerReturnedAt: 3, sellerConfirmedAt: 4, refundedAt: 5 } },
    '退款',
    ['商家已退款', '商家已确认收货', '买家已退货', '售后审核已通过', SENT],
  ],
  [
    'all agreed, but the money is kept',
    { status: -7, times: { sellerAgreedAt: 2, quorvelAgreedAt: 3 } },
    '商家拒绝',
    ['曜岑财务拒绝退款', '售后审核已通过', SENT],
  ],
  ['withdrawn', { times: { canceledAt: 2 } }, '提交申请', ['已取消申请', SENT]],
])('%s', (_, given, step, texts) => {
  const record = recordOf(given);
  const { steps, current } = getRefundSteps(record);
  expect(steps[current]).toBe(step);
  expect(getRefundEvents(record).map(({ text }) => text)).toEqual(texts);
});

const rowOf = (status: number, lineStatus: number) =>
  ({ afterSale: { status }, skuOrders: [{ status: lineStatus }] }) as AfterSaleRow;

test.each([
  ['交易完成', 7, -10],
  ['交易完成', -1, 3],
  ['申请售后', 3, -7],
  ['卖家拒绝退款', -2, -5],
  ['退款审核未通过', -2, 2],
  ['退货审核未通过', -4, -7],
])('a request reads %s with status %i, whatever became of its line (%i)', (text, status, lineStatus) => {
  expect(getRefundStatusText(rowOf(status, lineStatus))).toBe(text);
});

test('a request costs what all its lines did', () => {
  const skuOrders = [{ fee: 1000 }, { fee: 500 }] as AfterSaleRow['skuOrders'];
  expect(getRefundedLinesFee({ ...rowOf(1, -7), skuOrders, dispatchedGlobalDiscount: 200 })).toBe(1300);
});
