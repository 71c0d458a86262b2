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

type Given = Partial<Omit<ShopOrderDetail, 'shopOrder'>> & { shopOrder?: object };

const orderOf = ({ shopOrder, ...more }: Given) =>
  ({ shopOrder: { status: 0, type: 1, extra: {}, ...shopOrder }, ...more }) as ShopOrderDetail;

const windowOfRest = {
  finalPaymentStartAt: new Date(2026, 10, 1, 20).getTime(),
  finalPaymentEndAt: new Date(2026, 10, 11, 23, 59, 59).getTime(),
};
const presale = {
  isPresale: true,
  payments: [{ status: 1 }],
  preSalePromotion: {
    behaviorParams: { skuWithPresaleTimeInfo: JSON.stringify(windowOfRest) },
  } as ShopOrderDetail['preSalePromotion'],
};

test.each<[string | undefined, string, Given]>([
  ['待支付', '', {}],
  [undefined, '', { shopOrder: { type: 3 } }],
  ['已收货', '', { shopOrder: { status: 3, type: 3 } }],
  ['待支付定金', '', { isPresale: true, isDepositPay: true }],
  ['待支付尾款', '11月01日 20:00:00开始支付尾款', presale],
  ['支付尾款', '11月11日 23:59:59前支付尾款', { ...presale, isFinalPay: true }],
  ['待支付尾款', '11月01日 20:00:00开始支付尾款', { ...presale, payments: [{ status: 1 }, { status: -1 }] }],
  ['待发货', '', { ...presale, payments: [{ status: 1 }, { status: 1 }] }],
  ['超时关闭', '', { ...presale, shopOrder: { status: -13 } }],
  ['待支付尾款', '', { ...presale, preSalePromotion: undefined }],
])('an order reads %s, and of its rest "%s"', (status, finalPayment, given) => {
  const order = orderOf(given);
  expect([getOrderStatus(order), getFinnalStatus(order)]).toEqual([status, finalPayment]);
});

test('the rest of a presale is what its deposit and the platform leave', () => {
  const shopOrder = { fee: 100_000, depositFee: 10_000 };
  const rests = [null, 5000].map((dispatchedGlobalDiscount) =>
    getFinnaleFee(orderOf({ shopOrder, dispatchedGlobalDiscount })),
  );
  expect(rests).toEqual([90_000, 85_000]);
});

const allowed = (...texts: string[]) => texts.map((text) => ({ text, operator: ['buyer', 'seller'] }));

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
])('the buyer is offered: %s', (buttons, texts, given) => {
  const order = orderOf({
    shopOrderOperations: [...allowed(...texts), { text: 'orderDelete', operator: ['seller'] }],
    ...given,
  });
  expect(getBuyerOperations(order).map(({ opetateName }) => opetateName)).toEqual(
    buttons.split(' ').filter(Boolean),
  );
});

test.each<[string, number, SkuOrder['extra'], string]>([
  ['goods on their way', 2, {}, 'returnApply returnApplyConfirmed'],
  ['paid goods, which go back with their order', 1, {}, ''],
  ['paid card codes', 1, { itemType: '4' }, 'cardPass'],
  ['a warranty', 2, { itemType: '6' }, ''],
  ['goods of another platform', 2, { outFrom: 'OCP' }, 'returnApply'],
])('%s have their own buttons', (_, status, extra, texts) => {
  const skuOrderOperations = [
    ...allowed('returnApply', 'returnApplyConfirmed', 'confirm'),
    { text: 'refundApply', operator: ['seller'] },
  ];
  const skuOrder = { status, extra } as SkuOrder;
  expect(getLineOperations({ skuOrder, skuOrderOperations }, { status }).join(' ')).toBe(texts);
});

const paid = { status: 1 };
const pledge = { extra: { itemType: '8' } };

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
])('an order has come as far as %s', (step, given) => {
  const { steps, current } = getOrderProgress(orderOf(given));
  expect(steps[current]).toBe(step);
});

const fees = { fee: 100_000, depositFee: 10_000 };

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
])('of an order is told: %s', (text, given) => {
  const totals = getOrderTotals(orderOf({ shopOrder: fees, ...given }));
  expect(totals.map(({ name, fee }) => `${name} ${fee}`).join(', ')).toBe(text);
});

test('amounts that are nothing are not told, save the points', () => {
  const shopOrder = { shipFee: 0, discount: 0, integral: 0, diffFee: -500 };
  const names = (order: object) => getOrderAmounts(orderOf({ shopOrder: order })).map(({ name }) => name);
  expect(names(shopOrder)).toEqual(['商品总额', '运费金额', '积分抵扣', '改价总优惠']);
  expect(names({ ...shopOrder, ...pledge })).toEqual(['商品总额', '运费金额', '改价总优惠']);
});

test.each([
  ['发票未开', '1', [], 'YH1'],
  ['发票已开', 1, [{ image: '' }], undefined],
  ['发票未开', '2', [{ image: '' }], undefined],
  ['发票已开', 2, [], 'YH1'],
  ['', '3', [], 'YH1'],
])('%s for an invoice of type %p', (status, type, logisticArr, shipmentSerialNo) => {
  const invoice = { detail: { type } } as InvoiceTitle;
  expect(getInvoiceStatus({ logisticArr, invoice, shopOrder: { extra: { shipmentSerialNo } } })).toBe(status);
});

test.each<[string, Partial<SkuOrder>]>([
  ['a JSON text, beside an empty list', { skuAttrs: [], skuAttributes: '[{"attrVal":"银色"}]' }],
  ['a list', { skuAttributes: [{ attrVal: '银色' }] }],
  ['texts', { skuAttributes: '[]', skuAttr: ['银色'] }],
])('what was chosen of an item is read from %s', (_, line) => {
  expect(formatAttributes(line)).toBe('银色');
});
