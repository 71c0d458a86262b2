import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import type { Address } from '../addresses';
import { DAY } from '../seeded';
import { paidFeeOf } from './amounts';
import type { Line, Order } from './order';
import { settleFree } from './pay';
import { progressOf } from './progress';
import { assertAllowed, lineRights, orderRights, type Role } from './rights';

const refuse = (message: string): never => {
  throw new HttpError(400, message);
};

export function cancelOrder(state: MallState, order: Order, role: Role) {
  assertAllowed(orderRights(state, order), role === 'buyer' ? 'buyerCancel' : 'sellerCancel', role);
  order.done[role === 'buyer' ? 'cancelled' : 'closed'] = state.now();
}

export function confirmReceipt(state: MallState, order: Order) {
  assertAllowed(orderRights(state, order), 'confirm', 'buyer');
  order.done.confirmed = state.now();
}

const EXTENDABLE_FOR = 3 * DAY;

/** Once, in the last three days before receipt counts as confirmed. */
export function putOffReceipt(state: MallState, order: Order) {
  assertAllowed(orderRights(state, order), 'confirm', 'buyer');
  const { receivedBy } = progressOf(state, order);
  if (order.done.extended) refuse('每笔订单只能延长一次');
  if (!receivedBy || receivedBy - state.now() > EXTENDABLE_FOR)
    refuse('距离系统自动确认收货3天内才可申请延长收货');
  order.done.extended = state.now();
}

export function deleteOrder(state: MallState, order: Order) {
  assertAllowed(orderRights(state, order), 'orderDelete', 'buyer');
  order.done.deleted = state.now();
}

/** Until the goods are picked; afterwards the answer is no, and once they have left there is none. */
export function canChangeReceiver(state: MallState, order: Order): boolean {
  const { sentAt } = progressOf(state, order);
  if (sentAt) refuse('您的订单已出库，请联系在线客服修改');
  return !order.done.picked && !order.done.cancelled && !order.done.closed;
}

export function changeReceiver(state: MallState, order: Order, receiver: Partial<Address>): boolean {
  if (!canChangeReceiver(state, order)) return false;
  order.receiver = { ...order.receiver, ...receiver };
  return true;
}

/** The seller names what is to be paid for a line; the platform's part stays as it was. */
export function changePrice(state: MallState, order: Order, line: Line, fee: number) {
  assertAllowed(lineRights(state, order, line), 'modifyPrice', 'seller');
  if (fee < 0 || !Number.isSafeInteger(fee)) refuse('请输入正确的成交价');
  line.cuts = { ...line.cuts, change: line.cuts.change + fee - paidFeeOf(line) };
  settleFree(state, order);
}
