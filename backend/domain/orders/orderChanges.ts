import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Address } from '../accounts/addresses';
import { completeFreeOrder } from '../payments/pay';
import { DAY } from '../seededRandom';
import { getPaidFee } from './amounts';
import type { Order, OrderLine } from './order';
import { assertAllowed, getLinePermissions, getOrderPermissions, type Role } from './permissions';
import { getOrderProgress } from './progress';

const reject = (message: string): never => {
  throw new HttpError(400, message);
};

export function cancelOrder(state: BackendState, order: Order, role: Role) {
  assertAllowed(getOrderPermissions(state, order), role === 'buyer' ? 'buyerCancel' : 'sellerCancel', role);
  order.timestamps[role === 'buyer' ? 'cancelled' : 'closed'] = state.now();
}

export function confirmReceipt(state: BackendState, order: Order) {
  assertAllowed(getOrderPermissions(state, order), 'confirm', 'buyer');
  order.timestamps.confirmed = state.now();
}

const EXTENDABLE_BEFORE_RECEIPT = 3 * DAY;

/**
 * Extends the time until the receipt is confirmed automatically. This is possible once per order, in the last three
 * days.
 */
export function extendReceipt(state: BackendState, order: Order) {
  assertAllowed(getOrderPermissions(state, order), 'confirm', 'buyer');
  const { autoConfirmAt } = getOrderProgress(state, order);
  if (order.timestamps.extended) reject('每笔订单只能延长一次');
  if (!autoConfirmAt || autoConfirmAt - state.now() > EXTENDABLE_BEFORE_RECEIPT)
    reject('距离系统自动确认收货3天内才可申请延长收货');
  order.timestamps.extended = state.now();
}

export function deleteOrder(state: BackendState, order: Order) {
  assertAllowed(getOrderPermissions(state, order), 'orderDelete', 'buyer');
  order.timestamps.deleted = state.now();
}

/**
 * Whether the delivery address can still be changed. It can't once the warehouse has started to pack. Throws if the
 * order has been shipped.
 */
export function canChangeReceiver(state: BackendState, order: Order): boolean {
  const { sentAt } = getOrderProgress(state, order);
  if (sentAt) reject('您的订单已出库，请联系在线客服修改');
  return !order.timestamps.picked && !order.timestamps.cancelled && !order.timestamps.closed;
}

export function changeReceiver(state: BackendState, order: Order, receiver: Partial<Address>): boolean {
  if (!canChangeReceiver(state, order)) return false;
  order.receiver = { ...order.receiver, ...receiver };
  return true;
}

/** Sets a new price for an unpaid line, as the seller. The platform's discount doesn't change. */
export function changeLinePrice(state: BackendState, order: Order, line: OrderLine, fee: number) {
  assertAllowed(getLinePermissions(state, order, line), 'modifyPrice', 'seller');
  if (fee < 0 || !Number.isSafeInteger(fee)) reject('请输入正确的成交价');
  line.cuts = { ...line.cuts, change: line.cuts.change + fee - getPaidFee(line) };
  completeFreeOrder(state, order);
}
