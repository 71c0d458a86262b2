import { isSet, isTrue } from 'app/core/parse';
import { type OrderOperation, OrderStatus, type ShopOrderDetail } from 'app/domain/order';

type BuyerOperationName =
  'pay' | 'buyerCancel' | 'refundApply' | 'confirm' | 'delay' | 'orderDelete' | 'refresh';

/** A button for the buyer that concerns the whole order. */
export interface BuyerOperation {
  opetateName: string;
  value: BuyerOperationName;
  /** The screen that the button opens. Without it, the button acts on the order directly. */
  route?: 'Cashier' | 'PreSaleFinalPay' | 'SaleService';
  highLight?: boolean;
}

const simpleOperations: Partial<Record<string, BuyerOperation>> = {
  orderDelete: { value: 'orderDelete', opetateName: '删除订单' },
  buyerCancel: { value: 'buyerCancel', opetateName: '取消订单' },
  pay: { value: 'pay', opetateName: '立即付款', route: 'Cashier', highLight: true },
  refundApply: { value: 'refundApply', opetateName: '申请退款', route: 'SaleService', highLight: true },
  confirm: { value: 'confirm', opetateName: '确认收货', highLight: true },
};

const payDeposit: BuyerOperation = {
  value: 'pay',
  opetateName: '支付定金',
  route: 'Cashier',
  highLight: true,
};
const payRemainder: BuyerOperation = {
  value: 'pay',
  opetateName: '支付尾款',
  route: 'PreSaleFinalPay',
  highLight: true,
};
const delay: BuyerOperation = { value: 'delay', opetateName: '延长收货' };
const refresh: BuyerOperation = { value: 'refresh', opetateName: '刷新订单' };

const toList = <One>(one: One | undefined | false) => (one ? [one] : []);

/** Returns the buttons for an operation that the server allows. There can be none, or two. */
export function getBuyerOperate(
  text: string,
  { shopOrder, isPresale, isDepositPay, isFinalPay }: ShopOrderDetail,
): BuyerOperation[] {
  const isPresold = isTrue(isPresale);
  const isDepositDue = isPresold && isTrue(isDepositPay);
  if (text === 'pay' && isPresold)
    return toList(isDepositDue ? payDeposit : isTrue(isFinalPay) && payRemainder);
  if (text === 'buyerCancel' && isPresold && !isDepositDue) return [];
  const isExtended = shopOrder.extra?.buyerDelayInfo !== undefined;
  return [...toList(text === 'confirm' && !isExtended && delay), ...toList(simpleOperations[text])];
}

export const isBuyerOperation = ({ operator }: OrderOperation) => operator?.includes('buyer') ?? false;

/**
 * Whether to show the button "刷新订单", with which the buyer can refresh the payment status. The server may not have been
 * notified of a payment yet.
 */
const canRefresh = ({ shopOrder }: ShopOrderDetail) =>
  shopOrder.status === OrderStatus.unpaid && isSet(shopOrder.extra?.showSearchButton);

/** The buyer's buttons for an order, in display order. */
export const getBuyerOperations = (order: ShopOrderDetail): BuyerOperation[] => [
  ...toList(canRefresh(order) && refresh),
  ...(order.shopOrderOperations ?? [])
    .filter(isBuyerOperation)
    .flatMap(({ text }) => getBuyerOperate(text, order)),
];
