/*
 * Takes an after-sale request from asking to its end. `apply` checks the right to ask, lets
 * `claimOf` work out pieces and money, and puts the request in the book. From then on `decide`,
 * for steps taken in the app, and `happen`, for those outside it, record progress as moments in
 * `times`. Both check before they write, so a step that is turned down leaves the request as it
 * was.
 */
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import type { AfterSale, AfterSaleTimes } from './afterSale';
import { nextId } from './book';
import type { Line, Order } from './order';
import { mostFor, restsOf } from './refundable';
import { assertAllowed, lineRights, needsMaker, orderRights, type Role, requestRights } from './rights';

const AFTER_SALE_IDS = 500_001;

/**
 * Throws, so nothing after a call to it runs.
 */
const refuse = (message: string): never => {
  throw new HttpError(400, message);
};

export interface Application extends Pick<AfterSale, 'by' | 'type' | 'reason' | 'note' | 'pictures'> {
  /** For the whole order without them. */
  line?: Line;
  /**
   * Counts for each claimed line; type 2 ignores it.
   */
  quantity?: number;
  /**
   * In hundredths of a yuan, for all claimed lines together.
   */
  fee?: number;
}

/** What an application claims: everything that is left unless it says less. */
export function claimOf(
  state: MallState,
  order: Order,
  { line, type, quantity, fee }: Application,
): Pick<AfterSale, 'pieces' | 'fee'> {
  const rests = restsOf(state, order);
  const lines = line ? [line] : order.lines.filter(({ belongsTo }) => !belongsTo);
  const claims = lines.map(({ id }) => {
    const rest = rests.get(id) ?? { quantity: 0, fee: 0 };
    // Type 2 asks for money while the goods stay, so it claims 0 pieces, but its limit is all that
    // is left. With 3 pieces and a fee of 1000 left, 2 pieces give at most 666, and type 2 up to
    // 1000.
    const pieces = type === 2 ? 0 : (quantity ?? rest.quantity);
    if (pieces > rest.quantity) refuse(`最多可退${rest.quantity}件`);
    return { id, pieces, most: mostFor(rest, type === 2 ? rest.quantity : pieces) };
  });
  const most = claims.reduce((sum, claim) => sum + claim.most, 0);
  // An amount that was named must be above 0. One left out becomes the limit, which may be 0;
  // `apply` judges that case.
  if (fee !== undefined && (fee <= 0 || fee > most)) refuse(`退款金额最多为${(most / 100).toFixed(2)}元`);
  // Lines with 0 pieces keep their key, because `needsMaker` and the refund records find a
  // request's lines by key and not by count.
  return { pieces: Object.fromEntries(claims.map(({ id, pieces }) => [id, pieces])), fee: fee ?? most };
}

export function apply(state: MallState, order: Order, application: Application): AfterSale {
  const { by, type, reason, note, pictures, line } = application;
  const rights = line ? lineRights(state, order, line) : orderRights(state, order);
  const right = ['refundApply', 'returnApply', 'returnApplyConfirmed'].find((text) =>
    rights[text]?.includes(by),
  );
  // `refundApply` goes with type 1 only, the other two with any other type. `orderRights` knows
  // just `refundApply`, so a whole order can only be asked back with type 1.
  if (!right || (right === 'refundApply') !== (type === 1)) refuse('订单状态已变化，请刷新后重试');
  const request: AfterSale = {
    id: nextId(state.book.afterSales, AFTER_SALE_IDS),
    orderId: order.id,
    at: state.now(),
    by,
    type,
    isWholeOrder: !line,
    ...claimOf(state, order, application),
    reason,
    note,
    pictures,
    times: {},
  };
  // A request without money stands only if points paid for some part of the order.
  if (!request.fee && !order.lines.some(({ cuts }) => cuts.points)) refuse('没有可退的金额');
  state.book.afterSales.push(request);
  return request;
}

/** Steps that people take in calls of the app, with the right that each needs. */
export function decide(
  state: MallState,
  order: Order,
  request: AfterSale,
  right: string,
  role: Role,
  refusal?: string,
) {
  assertAllowed(requestRights(order, request), right, role);
  const step = right === 'applyCancel' ? 'canceledAt' : right === 'refund' ? 'refundedAt' : undefined;
  // What neither cancels nor pays is the seller's answer: `returnApplyAgree` sets
  // `sellerAgreedAt`, `returnApplyReject` sets `sellerRejectedAt`.
  const time: keyof AfterSaleTimes =
    step ?? (right.endsWith('Agree') ? 'sellerAgreedAt' : 'sellerRejectedAt');
  request.times[time] = state.now();
  if (refusal !== undefined) request.refusal = refusal;
}

/** Steps that happen outside the app: the maker decides, goods travel, the bank refuses. */
const ELSEWHERE: Partial<Record<keyof AfterSaleTimes, (order: Order, request: AfterSale) => boolean>> = {
  // Each entry tells whether its moment may come now. Moments without an entry, such as
  // `sellerAgreedAt`, belong to `decide`, and `happen` turns them down.
  quorvelAgreedAt: (order, request) => needsMaker(order, request) && Boolean(request.times.sellerAgreedAt),
  quorvelRejectedAt: (order, request) => needsMaker(order, request) && Boolean(request.times.sellerAgreedAt),
  buyerReturnedAt: (_order, { type, times }) => type === 3 && Boolean(times.sellerAgreedAt),
  sellerConfirmedAt: (_order, { times }) => Boolean(times.buyerReturnedAt),
  sellerRejectConfirmedAt: (_order, { times }) => Boolean(times.buyerReturnedAt),
  payoutRefusedAt: (_order, { times }) => Boolean(times.sellerAgreedAt),
};

export function happen(state: MallState, order: Order, request: AfterSale, time: keyof AfterSaleTimes) {
  const isInTurn = ELSEWHERE[time]?.(order, request);
  // A moment is stamped once, and nothing more happens after a refund or a cancellation.
  if (!isInTurn || request.times[time] || request.times.refundedAt || request.times.canceledAt)
    refuse(`"${time}" can't happen to after-sale ${request.id} now`);
  request.times[time] = state.now();
}
