/*
 * Checks the rules that derive texts, buttons, progress and amounts from an order. Most tests are
 * tables whose rows hold the expected result and only the fields that matter for it; `orderOf`
 * completes them to an order. Presale, payment and pledge fixtures are shared between rows and
 * copied by spreading, so changing one affects several tables.
 */
import type { InvoiceTitle } from 'app/domain/invoice';
import type { ShopOrderDetail, SkuOrder } from 'app/domain/order';
import { getOrderAmounts, getOrderTotals } from './amounts';
import { getBuyerOperations } from './buyerOperations';
import { getInvoiceStatus } from './invoice';
import { getLineOperations } from './lineOperations';
import { formatAttributes } from './lines';
import { getFinnaleFee, getFinnalStatus } from './presale';
import { getOrderProgress } from './progress';
import { getOrderStatus } from './status';
import { getOrderTone } from './statusTone';

/**
 * `shopOrder` is loosened to `object` so that a row can give just one or two of its fields.
 */
type Given = Partial<Omit<ShopOrderDetail, 'shopOrder'>> & { shopOrder?: object };

/**
 * Defaults to an unpaid order of the official shop. The merge is shallow: an `extra` in the row
 * replaces the default one. The cast hides missing fields, so the functions under test must cope
 * without order lines, for example.
 */
const orderOf = ({ shopOrder, ...more }: Given) =>
  ({ shopOrder: { status: 0, type: 1, extra: {}, ...shopOrder }, ...more }) as ShopOrderDetail;

/**
 * Months count from 0 in `Date`, so 10 is November, matching "11月" in the expected hints. The
 * times are local.
 */
const finalPaymentPeriod = {
  finalPaymentStartAt: new Date(2026, 10, 1, 20).getTime(),
  finalPaymentEndAt: new Date(2026, 10, 11, 23, 59, 59).getTime(),
};
/**
 * The deposit is paid and the final payment is open. The times are a JSON string because
 * `getFinnalStatus` parses them from one.
 */
const presale = {
  isPresale: true,
  payments: [{ status: 1 }],
  preSalePromotion: {
    behaviorParams: { skuWithPresaleTimeInfo: JSON.stringify(finalPaymentPeriod) },
  } as ShopOrderDetail['preSalePromotion'],
};

// The hint needs a paid deposit and an unpaid final payment. It names the end time if `isFinalPay`
// is set, otherwise the start time. A failed final payment (-1) counts as unpaid, and an expired
// order gets no hint although its deposit is paid.
test.each<[string, string | undefined, string, Given]>([
  ['an unpaid order', '待支付', '', {}],
  ['an unpaid order of an unknown type', undefined, '', { shopOrder: { type: 3 } }],
  ['a received order of an unknown type', '已收货', '', { shopOrder: { status: 3, type: 3 } }],
  ['a presale whose deposit is due', '待支付定金', '', { isPresale: true, isDepositPay: true }],
  ['a presale before its final payment opens', '待支付尾款', '11月01日 20:00:00开始支付尾款', presale],
  [
    'a presale whose final payment is due',
    '支付尾款',
    '11月11日 23:59:59前支付尾款',
    { ...presale, isFinalPay: true },
  ],
  [
    'a presale whose final payment has failed',
    '待支付尾款',
    '11月01日 20:00:00开始支付尾款',
    { ...presale, payments: [{ status: 1 }, { status: -1 }] },
  ],
  ['a fully paid presale', '待发货', '', { ...presale, payments: [{ status: 1 }, { status: 1 }] }],
  ['an expired presale', '超时关闭', '', { ...presale, shopOrder: { status: -13 } }],
  ['a presale without payment times', '待支付尾款', '', { ...presale, preSalePromotion: undefined }],
])('%s has the status %p and the final payment hint %p', (_, status, finalPayment, given) => {
  const order = orderOf(given);
  expect([getOrderStatus(order), getFinnalStatus(order)]).toEqual([status, finalPayment]);
});

test.each<[string, number, string[]]>([
  ['todo', 0, ['buyerCancel', 'pay']],
  ['open', 1, ['refundApply']],
  ['todo', 2, ['confirm']],
  ['over', -1, ['orderDelete']],
])('getOrderTone returns %s for status %d if the buyer may %j', (tone, status, operations) => {
  const shopOrderOperations = operations.map((text) => ({ text, operator: ['buyer'] }));
  expect(getOrderTone(orderOf({ shopOrder: { status }, shopOrderOperations }))).toBe(tone);
});

test('getFinnaleFee subtracts the deposit and the platform-wide discount', () => {
  const shopOrder = { fee: 100_000, depositFee: 10_000 };
  // A discount of null counts as 0: 100000 - 0 - 10000 = 90000, and 100000 - 5000 - 10000 = 85000.
  const finalFees = [null, 5000].map((dispatchedGlobalDiscount) =>
    getFinnaleFee(orderOf({ shopOrder, dispatchedGlobalDiscount })),
  );
  expect(finalFees).toEqual([90_000, 85_000]);
});

const createOperations = (...texts: string[]) =>
  texts.map((text) => ({ text, operator: ['buyer', 'seller'] }));

// One operation can give two buttons or none: `confirm` adds "延长收货" until `buyerDelayInfo` is set,
// and a presale with nothing due loses both `pay` and `buyerCancel`. Buttons follow the order of
// the operations, after "刷新订单".
test.each<[string, string[], Given]>([
  ['延长收货 确认收货 删除订单', ['confirm', 'orderDelete'], { shopOrder: { status: 2 } }],
  ['确认收货', ['confirm'], { shopOrder: { status: 2, extra: { buyerDelayInfo: '{}' } } }],
  [
    '刷新订单 立即付款 取消订单',
    ['pay', 'buyerCancel'],
    { shopOrder: { extra: { showSearchButton: 'true' } } },
  ],
  ['立即付款', ['pay'], { shopOrder: { extra: { showSearchButton: 'false' } } }],
  ['支付定金 取消订单', ['pay', 'buyerCancel'], { isPresale: true, isDepositPay: true }],
  ['支付尾款', ['pay', 'buyerCancel'], { isPresale: true, isFinalPay: true }],
  ['', ['pay', 'buyerCancel', 'returnApply'], { isPresale: true }],
])(
  'getBuyerOperations returns the buttons "%s" if the server allows %j for the order %j',
  (buttons, texts, given) => {
    // The extra `orderDelete` is for sellers only, so it must not add a button in any row.
    const order = orderOf({
      shopOrderOperations: [...createOperations(...texts), { text: 'orderDelete', operator: ['seller'] }],
      ...given,
    });
    // Splitting an empty string gives one empty string, which the filter removes so that the last
    // row expects no buttons.
    expect(getBuyerOperations(order).map(({ opetateName }) => opetateName)).toEqual(
      buttons.split(' ').filter(Boolean),
    );
  },
);

test.each<[string, number, SkuOrder['extra'], string]>([
  ['shipped goods', 2, {}, 'returnApply returnApplyConfirmed'],
  ['paid goods that are not shipped yet', 1, {}, ''],
  ['paid digital codes', 1, { itemType: '4' }, 'cardPass'],
  ['a warranty', 2, { itemType: '6' }, ''],
  ['goods bought on another platform', 2, { outFrom: 'OCP' }, 'returnApply'],
])('getLineOperations of %s (status %d, %j) returns "%s"', (_, status, extra, texts) => {
  // `confirm` is dropped because it concerns the whole order, and `refundApply` because the buyer
  // may not do it.
  const skuOrderOperations = [
    ...createOperations('returnApply', 'returnApplyConfirmed', 'confirm'),
    { text: 'refundApply', operator: ['seller'] },
  ];
  const skuOrder = { status, extra } as SkuOrder;
  // The line and its order share one status here, but the rules read them separately: digital
  // codes depend on the line's status, and the block before shipping on the order's.
  expect(getLineOperations({ skuOrder, skuOrderOperations }, { status }).join(' ')).toBe(texts);
});

const paid = { status: 1 };
const pledge = { extra: { itemType: '8' } };

// A pledge has no shipping step and reaches "确认收货" through status 3, not `confirmAt`. In a presale
// without payments no step is reached, so the index is -1 and the step undefined.
test.each<[string | undefined, Given]>([
  ['提交订单', {}],
  ['已付款', { payment: paid }],
  ['确认收货', { payment: paid, shipAt: 1, confirmAt: 2 }],
  ['评价', { payment: paid, shipAt: 1, confirmAt: 2, commentAt: 3 }],
  [undefined, { isPresale: true }],
  ['支付定金', { isPresale: true, payments: [paid] }],
  ['支付尾款', { isPresale: true, payments: [paid, paid] }],
  ['已付款', { payment: paid, shopOrder: pledge }],
  ['确认收货', { payment: paid, shopOrder: { ...pledge, status: 3 } }],
])('getOrderProgress returns the current step %s for %j', (step, given) => {
  const { steps, current } = getOrderProgress(orderOf(given));
  expect(steps[current]).toBe(step);
});

const fees = { fee: 100_000, depositFee: 10_000 };

// `payments` is given even when empty, because a presale without it gets no rows. One payment
// needs no `stage`, two do.
test.each<[string, Given]>([
  ['应付金额 95000', { dispatchedGlobalDiscount: 5000 }],
  ['实付金额 100000', { payment: paid }],
  ['未付定金 10000, 未付尾款 90000', { isPresale: true, payments: [] }],
  ['已付定金 10000, 未付尾款 90000', { isPresale: true, payments: [paid] }],
  [
    '已付定金 10000, 已付尾款 90000',
    {
      isPresale: true,
      payments: [
        { ...paid, stage: 1 },
        { ...paid, stage: 2 },
      ],
    },
  ],
])('getOrderTotals returns "%s" for %j', (text, given) => {
  const totals = getOrderTotals(orderOf({ shopOrder: fees, ...given }));
  expect(totals.map(({ name, fee }) => `${name} ${fee}`).join(', ')).toBe(text);
});

test('getOrderAmounts leaves out amounts of 0, except for points', () => {
  const shopOrder = { shipFee: 0, discount: 0, integral: 0, diffFee: -500 };
  const names = (order: object) => getOrderAmounts(orderOf({ shopOrder: order })).map(({ name }) => name);
  expect(names(shopOrder)).toEqual(['商品总额', '运费金额', '积分抵扣', '改价总优惠']);
  expect(names({ ...shopOrder, ...pledge })).toEqual(['商品总额', '运费金额', '改价总优惠']);
});

// Type 1 depends on images alone and type 2 on the tracking number alone, so some rows supply the
// wrong proof. Types may be strings or numbers.
test.each([
  ['发票未开', '1', [], 'YH1'],
  ['发票已开', 1, [{ image: '' }], undefined],
  ['发票未开', '2', [{ image: '' }], undefined],
  ['发票已开', 2, [], 'YH1'],
  ['', '3', [], 'YH1'],
])(
  'getInvoiceStatus returns "%s" for an invoice of type %p with the images %j and the tracking number %s',
  (status, type, logisticArr, shipmentSerialNo) => {
    const invoice = { detail: { type } } as InvoiceTitle;
    expect(getInvoiceStatus({ logisticArr, invoice, shopOrder: { extra: { shipmentSerialNo } } })).toBe(
      status,
    );
  },
);

// The fields are tried in turn: `skuAttrs`, `skuAttributes`, then `skuAttr`, which is used only if
// the first two yield nothing, as with "[]".
test.each<[string, Partial<SkuOrder>]>([
  ['a JSON string if `skuAttrs` is empty', { skuAttrs: [], skuAttributes: '[{"attrVal":"银色"}]' }],
  ['an array of objects', { skuAttributes: [{ attrVal: '银色' }] }],
  ['an array of strings', { skuAttributes: '[]', skuAttr: ['银色'] }],
])('formatAttributes reads attributes from %s', (_, line) => {
  expect(formatAttributes(line)).toBe('银色');
});
