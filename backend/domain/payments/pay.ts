import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { findOrder, getNextId, getPayments } from '../ledger';
import { getOrderAmounts } from '../orders/amounts';
import type { Order } from '../orders/order';
import { getOrderProgress } from '../orders/progress';
import type { Payment } from './payment';

export interface AmountDue {
  /** Of a presale: 1 the deposit, 2 the rest. */
  stage?: 1 | 2;
  fee: number;
  payBy: number;
}

const PAYMENT_IDS = 700_001;

const reject = (message: string): never => {
  throw new HttpError(400, message);
};

/** What the buyer has to pay now; an order that can't be paid says why. */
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

/** Of several orders together: they were placed together and stand at the same stage, unless one costs nothing. */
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
 * The money has come. The same payment counts once, however often it is reported; another one for the same orders is
 * refused, and so is one whose amount isn't due any more.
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

/** An order with nothing left to pay is paid, without anybody's doing. */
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

/** The mall asks the channels what came in for an order. */
export function confirmPayments(state: BackendState, order: Order) {
  for (const payment of getPayments(state.ledger, order.id))
    if (payment.paidAt) payment.confirmedAt ??= state.now();
}
