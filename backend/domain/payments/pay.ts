import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { findOrder, getNextId, getPayments } from '../ledger';
import { getOrderAmounts } from '../orders/amounts';
import type { Order } from '../orders/order';
import { getOrderProgress } from '../orders/progress';
import type { Payment } from './payment';

export interface AmountDue {
  /** Only for presales: 1 is the deposit, 2 the final payment. */
  stage?: 1 | 2;
  fee: number;
  payBy: number;
}

const PAYMENT_IDS = 700_001;

const reject = (message: string): never => {
  throw new HttpError(400, message);
};

/** Returns what the buyer has to pay now. If the order can't be paid, throws an error with the reason. */
export function getAmountDue(state: BackendState, order: Order): AmountDue {
  const { depositPaidAt, paidAt, isPaymentUnconfirmed, expiredAt, payBy } = getOrderProgress(state, order);
  const { paidFee, depositFee } = getOrderAmounts(order);
  if (order.timestamps.cancelled || order.timestamps.closed) return reject('订单已取消');
  if (paidAt || isPaymentUnconfirmed) return reject('订单已支付，请勿重复付款');
  if (expiredAt) return reject('订单已超时关闭，请重新下单');
  if (!order.presale) return { fee: paidFee, payBy };
  if (!depositPaidAt) return { stage: 1, fee: depositFee, payBy };
  if (state.now() < order.presale.finalPaymentStartAt) return reject('尾款支付尚未开始');
  return { stage: 2, fee: paidFee - depositFee, payBy };
}

/**
 * The total for orders that are paid together. They were placed together, so they are all at the same stage. Orders
 * that cost nothing are skipped.
 */
export function getTotalDue(state: BackendState, orders: Order[]): AmountDue {
  const priced = orders.filter((order) => getOrderAmounts(order).paidFee > 0);
  const dues = (priced.length ? priced : orders).map((order) => getAmountDue(state, order));
  return {
    stage: dues[0].stage,
    fee: dues.reduce((sum, { fee }) => sum + fee, 0),
    payBy: Math.min(...dues.map(({ payBy }) => payBy)),
  };
}

export function startPayment(state: BackendState, orders: Order[], channel: string): Payment {
  const { stage, fee } = getTotalDue(state, orders);
  const payment: Payment = {
    id: getNextId(state.ledger.payments, PAYMENT_IDS),
    orderIds: orders.map(({ id }) => id),
    stage,
    channel,
    fee,
  };
  state.ledger.payments.push(payment);
  return payment;
}

/**
 * Completes a payment when the money has arrived. Reporting it again changes nothing. Throws if the orders have been
 * paid otherwise, or if their price has changed.
 */
export function completePayment(state: BackendState, paymentId: number, isConfirmed = true): Payment {
  const payment = state.ledger.payments.find(({ id }) => id === paymentId);
  if (!payment) throw new HttpError(404, '支付单不存在');
  if (payment.paidAt) return payment;
  const due = getTotalDue(
    state,
    payment.orderIds.map((id) => findOrder(state.ledger, id)),
  );
  if (due.fee !== payment.fee || due.stage !== payment.stage) reject('订单金额已变化，请重新支付');
  payment.paidAt = state.now();
  if (isConfirmed) payment.confirmedAt = payment.paidAt;
  return payment;
}

/** Marks an order as paid if there is nothing left to pay, for example because points cover everything. */
export function completeFreeOrder(state: BackendState, order: Order) {
  const { depositPaidAt, paidAt } = getOrderProgress(state, order);
  const { paidFee, depositFee } = getOrderAmounts(order);
  if (paidAt || paidFee > (depositPaidAt ? depositFee : 0)) return;
  const now = state.now();
  state.ledger.payments.push({
    id: getNextId(state.ledger.payments, PAYMENT_IDS),
    orderIds: [order.id],
    stage: order.presale && 2,
    channel: '',
    fee: 0,
    paidAt: now,
    confirmedAt: now,
  });
}

/** Checks with the payment providers which payments for this order have arrived. */
export function confirmPayments(state: BackendState, order: Order) {
  for (const payment of getPayments(state.ledger, order.id))
    if (payment.paidAt) payment.confirmedAt ??= state.now();
}
