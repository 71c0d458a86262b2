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
  ['reduces the refund in proportion to the quantity', ['2'], { quantity: '2', amount: '200.00' }],
  ['caps the quantity at the number of pieces bought', ['2', '9'], { quantity: '3', amount: '300.00' }],
  ['keeps the refund while the field is empty', ['2', ''], { quantity: '', amount: '200.00' }],
  ['ignores letters', ['2', 'x'], { quantity: '2', amount: '200.00' }],
])('withTypedQuantity %s', (_, typed, expected) => {
  const fullRefund = getFullRefund(limits);
  expect(typed.reduce((refund, text) => withTypedQuantity(refund, text, limits), fullRefund)).toMatchObject(
    expected,
  );
});

test.each([
  ['250', '200.00'],
  ['150.5', '150.5'],
  ['150.555', '200.00'],
  ['', ''],
])('withTypedAmount turns "%s" into "%s" if at most 200.00 can be refunded', (typed, amount) => {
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
])('validateRefund(%j) returns %s', (input, error) => {
  expect(validateRefund(input)).toBe(error);
});

test('getRefundReasons offers the cash back for a review only if the shop promised it', () => {
  const getReasonValues = (hasCashBack: boolean) =>
    getRefundReasons('2', { hasCashBack }).map(({ value }) => value);
  expect([getReasonValues(true), getReasonValues(false)]).toEqual([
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
  ['only the shop has agreed so far', { times: { sellerAgreedAt: 2 } }, '提交申请', [SENT]],
  [
    'the brand has agreed too',
    { times: { sellerAgreedAt: 2, quorvelAgreedAt: 3 } },
    '审核通过',
    ['售后审核已通过', SENT],
  ],
  [
    'the brand rejected it',
    { times: { sellerAgreedAt: 2, quorvelRejectedAt: 3 } },
    '商家拒绝',
    ['售后审核未通过', SENT],
  ],
  [
    'the shop agreed and had delivered the goods itself',
    { source: 3, lineSource: 2, times: { sellerAgreedAt: 2 } },
    '审核通过',
    ['售后审核已通过', SENT],
  ],
  [
    'the shop rejected the refund of a whole order',
    { type: 1, orderType: 1, times: { sellerRejectedAt: 2 } },
    '商家拒绝',
    ['售后审核未通过', SENT],
  ],
  [
    'the refund was paid',
    { source: 2, times: { sellerAgreedAt: 2, buyerReturnedAt: 3, sellerConfirmedAt: 4, refundedAt: 5 } },
    '退款',
    ['商家已退款', '商家已确认收货', '买家已退货', '售后审核已通过', SENT],
  ],
  [
    'everyone agreed, but the finance department refused to pay',
    { status: -7, times: { sellerAgreedAt: 2, quorvelAgreedAt: 3 } },
    '商家拒绝',
    ['曜岑财务拒绝退款', '售后审核已通过', SENT],
  ],
  ['the buyer withdrew it', { times: { canceledAt: 2 } }, '提交申请', ['已取消申请', SENT]],
])('shows the progress and history of a request if %s', (_, given, step, texts) => {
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
])('shows "%s" for a request with status %i whose order line has status %i', (text, status, lineStatus) => {
  expect(getRefundStatusText(rowOf(status, lineStatus))).toBe(text);
});

test('getRefundedLinesFee adds up all lines and subtracts the platform-wide discount', () => {
  const skuOrders = [{ fee: 1000 }, { fee: 500 }] as AfterSaleRow['skuOrders'];
  expect(getRefundedLinesFee({ ...rowOf(1, -7), skuOrders, dispatchedGlobalDiscount: 200 })).toBe(1300);
});
