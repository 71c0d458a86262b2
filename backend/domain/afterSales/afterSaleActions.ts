/*
 * Creates refund and return requests and records their progress. `applyForAfterSale` checks the
 * permissions, has `getRequestedRefund` work out the pieces and the amount, and appends the
 * request to `state.ledger.afterSales`. From then on, a step is a time in `request.times`:
 * `decideAfterSale` sets it for decisions made in the app, `recordExternalStep` for events outside
 * it. Checks come before the writing, so a rejected call leaves the ledger and the request as they
 * were.
 */
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { getNextId } from '../ledger';
import type { Order, OrderLine } from '../orders/order';
import {
  assertAllowed,
  getAfterSalePermissions,
  getLinePermissions,
  getOrderPermissions,
  needsBrandApproval,
  type Role,
} from '../orders/permissions';
import type { AfterSale, AfterSaleTimes } from './afterSale';
import { getMaxRefund, getRefundable } from './refundable';

const AFTER_SALE_IDS = 500_001;

const reject = (message: string): never => {
  throw new HttpError(400, message);
};

export interface AfterSaleApplication
  extends Pick<AfterSale, 'requestedBy' | 'type' | 'reason' | 'note' | 'images'> {
  /** If omitted, the request is about the whole order. */
  line?: OrderLine;
  quantity?: number;
  fee?: number;
}

/** Returns the quantities and the amount of a request. By default it covers everything that can still be refunded. */
export function getRequestedRefund(
  state: BackendState,
  order: Order,
  { line, type, quantity, fee }: AfterSaleApplication,
): Pick<AfterSale, 'quantities' | 'fee'> {
  const remainders = getRefundable(state, order);
  // A request for the whole order claims only top-level lines; lines with a parent are left out.
  const lines = line ? [line] : order.lines.filter(({ parentLineId }) => !parentLineId);
  const claims = lines.map(({ id }) => {
    // A line without an entry has nothing left to refund, so asking for even one piece of it is
    // rejected.
    const rest = remainders.get(id) ?? { quantity: 0, fee: 0 };
    // A refund without return (type 2) records 0 pieces, yet its maximum below is based on all
    // remaining ones. With 3 pieces left, type 2 stores 0 but may claim the amount for 3; type 3
    // with a quantity of 2 stores 2 and may claim the amount for 2; a quantity of 4 is rejected.
    const pieces = type === 2 ? 0 : (quantity ?? rest.quantity);
    if (pieces > rest.quantity) reject(`最多可退${rest.quantity}件`);
    return { id, pieces, most: getMaxRefund(rest, type === 2 ? rest.quantity : pieces) };
  });
  const max = claims.reduce((sum, claim) => sum + claim.most, 0);
  // Amounts are in hundredths of a yuan. If the lines allow 5000 and 2990, `max` is 7990, and a
  // fee of 8000 is rejected with 79.90 in the message. An omitted fee becomes `max`, which can be
  // 0; `applyForAfterSale` deals with that case.
  if (fee !== undefined && (fee <= 0 || fee > max)) reject(`退款金额最多为${(max / 100).toFixed(2)}元`);
  return { quantities: Object.fromEntries(claims.map(({ id, pieces }) => [id, pieces])), fee: fee ?? max };
}

export function applyForAfterSale(
  state: BackendState,
  order: Order,
  application: AfterSaleApplication,
): AfterSale {
  const { requestedBy, type, reason, note, images, line } = application;
  const permissions = line ? getLinePermissions(state, order, line) : getOrderPermissions(state, order);
  // Takes the first of these actions that the requester may perform, so `refundApply` wins if
  // several are allowed.
  const action = ['refundApply', 'returnApply', 'returnApplyConfirmed'].find((text) =>
    permissions[text]?.includes(requestedBy),
  );
  // `refundApply` goes only with type 1, the cancellation before shipping, and the two return
  // actions only with types 2 and 3. A request of the wrong type for the order's current state
  // ends here.
  if (!action || (action === 'refundApply') !== (type === 1)) reject('订单状态已变化，请刷新后重试');
  const request: AfterSale = {
    id: getNextId(state.ledger.afterSales, AFTER_SALE_IDS),
    orderId: order.id,
    requestedAt: state.now(),
    requestedBy,
    type,
    isWholeOrder: !line,
    ...getRequestedRefund(state, order, application),
    reason,
    note,
    images,
    times: {},
  };
  // An amount of 0 is accepted only if points were used in the order, since there is no money to
  // refund otherwise.
  if (!request.fee && !order.lines.some(({ cuts }) => cuts.points)) reject('没有可退的金额');
  state.ledger.afterSales.push(request);
  return request;
}

/**
 * Records a decision that the buyer or the seller makes in the app, such as approving a refund. Throws if it isn't
 * allowed now. `action` is one of the names that `getAfterSalePermissions` returns.
 */
export function decideAfterSale(
  state: BackendState,
  order: Order,
  request: AfterSale,
  action: string,
  role: Role,
  refusal?: string,
) {
  assertAllowed(getAfterSalePermissions(order, request), action, role);
  const step = action === 'applyCancel' ? 'canceledAt' : action === 'refund' ? 'refundedAt' : undefined;
  // Any other action that doesn't end with `Agree` counts as the seller's rejection. A new kind of
  // action therefore needs its own case in `step`.
  const time: keyof AfterSaleTimes =
    step ?? (action.endsWith('Agree') ? 'sellerAgreedAt' : 'sellerRejectedAt');
  request.times[time] = state.now();
  if (refusal !== undefined) request.rejectionReason = refusal;
}

/**
 * Steps that happen outside the app, such as the brand's decision or the arrival of returned items. Each function
 * returns whether the step is possible now.
 */
const EXTERNAL_STEPS: Partial<Record<keyof AfterSaleTimes, (order: Order, request: AfterSale) => boolean>> = {
  // The brand decides only after the seller has agreed, and only on requests that need its
  // approval.
  quorvelAgreedAt: (order, request) =>
    needsBrandApproval(order, request) && Boolean(request.times.sellerAgreedAt),
  quorvelRejectedAt: (order, request) =>
    needsBrandApproval(order, request) && Boolean(request.times.sellerAgreedAt),
  // Only type 3 involves sending items back. The seller's two confirmation steps below depend on
  // this time, so they can't happen for other types.
  buyerReturnedAt: (_order, { type, times }) => type === 3 && Boolean(times.sellerAgreedAt),
  sellerConfirmedAt: (_order, { times }) => Boolean(times.buyerReturnedAt),
  sellerRejectConfirmedAt: (_order, { times }) => Boolean(times.buyerReturnedAt),
  payoutRejectedAt: (_order, { times }) => Boolean(times.sellerAgreedAt),
};

export function recordExternalStep(
  state: BackendState,
  order: Order,
  request: AfterSale,
  time: keyof AfterSaleTimes,
) {
  const isPossible = EXTERNAL_STEPS[time]?.(order, request);
  // Times without an entry in `EXTERNAL_STEPS`, such as `sellerAgreedAt`, are rejected as well. A
  // step can be recorded only once, and none after the request was refunded or canceled.
  if (!isPossible || request.times[time] || request.times.refundedAt || request.times.canceledAt)
    reject(`the step "${time}" isn't possible in the current state of refund request ${request.id}`);
  request.times[time] = state.now();
}
