import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import { amountsOf } from './amounts';
import { nextId, orderById, paymentsOf } from './book';
import type { Order } from './order';
import type { Payment } from './payment';
import { progressOf } from './progress';

export interface Due {
  /** Of a presale: 1 the deposit, 2 the rest. */
  stage?: 1 | 2;
  fee: number;
  payBy: number;
}

const PAYMENT_IDS = 700_001;

const refuse = (message: string): never => {
  throw new HttpError(400, message);
};

/** What the buyer has to pay now; an order that can't be paid says why. */
export function dueOf(state: MallState, order: Order): Due {
  const { depositPaidAt, paidAt, isUnheard, expiredAt, payBy } = progressOf(state, order);
  const { paidFee, depositFee } = amountsOf(order);
  if (order.done.cancelled || order.done.closed) return refuse('订单已取消');
  if (paidAt || isUnheard) return refuse('订单已支付，请勿重复付款');
  if (expiredAt) return refuse('订单已超时关闭，请重新下单');
  if (!order.presale) return { fee: paidFee, payBy };
  if (!depositPaidAt) return { stage: 1, fee: depositFee, payBy };
  if (state.now() < order.presale.finalPaymentStartAt) return refuse('尾款支付尚未开始');
  return { stage: 2, fee: paidFee - depositFee, payBy };
}

/** Of several orders together: they were placed together and stand at the same stage, unless one costs nothing. */
export function dueOfAll(state: MallState, orders: Order[]): Due {
  const priced = orders.filter((order) => amountsOf(order).paidFee > 0);
  const dues = (priced.length ? priced : orders).map((order) => dueOf(state, order));
  return {
    stage: dues[0].stage,
    fee: dues.reduce((sum, { fee }) => sum + fee, 0),
    payBy: Math.min(...dues.map(({ payBy }) => payBy)),
  };
}

export function beginPayment(state: MallState, orders: Order[], channel: string): Payment {
  const { stage, fee } = dueOfAll(state, orders);
  const payment: Payment = {
    id: nextId(state.book.payments, PAYMENT_IDS),
    orderIds: orders.map(({ id }) => id),
    stage,
    channel,
    fee,
  };
  state.book.payments.push(payment);
  return payment;
}

/**
 * The money has come. The same payment counts once, however often it is reported; another one for the same orders is
 * refused, and so is one whose amount isn't due any more.
 */
export function settle(state: MallState, paymentId: number, isHeard = true): Payment {
  const payment = state.book.payments.find(({ id }) => id === paymentId);
  if (!payment) throw new HttpError(404, '支付单不存在');
  if (payment.paidAt) return payment;
  const due = dueOfAll(
    state,
    payment.orderIds.map((id) => orderById(state.book, id)),
  );
  if (due.fee !== payment.fee || due.stage !== payment.stage) refuse('订单金额已变化，请重新支付');
  payment.paidAt = state.now();
  if (isHeard) payment.heardAt = payment.paidAt;
  return payment;
}

/** An order with nothing left to pay is paid, without anybody's doing. */
export function settleFree(state: MallState, order: Order) {
  const { depositPaidAt, paidAt } = progressOf(state, order);
  const { paidFee, depositFee } = amountsOf(order);
  if (paidAt || paidFee > (depositPaidAt ? depositFee : 0)) return;
  const now = state.now();
  state.book.payments.push({
    id: nextId(state.book.payments, PAYMENT_IDS),
    orderIds: [order.id],
    stage: order.presale && 2,
    channel: '',
    fee: 0,
    paidAt: now,
    heardAt: now,
  });
}

/** The mall asks the channels what came in for an order. */
export function hearOfPayments(state: MallState, order: Order) {
  for (const payment of paymentsOf(state.book, order.id)) if (payment.paidAt) payment.heardAt ??= state.now();
}
