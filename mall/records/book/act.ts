import { Refusal } from '../../refusal';
import type { MallState } from '../../state';
import type { Address } from '../addresses';
import { DAY } from '../seeded';
import type { AfterSale, AfterSaleTimes } from './afterSale';
import { paidFeeOf } from './amounts';
import { afterSalesOf, nextId, parcelsOf } from './book';
import type { Line, Order } from './order';
import type { Parcel, Pieces } from './parcel';
import { isSent, piecesBack, progressOf } from './progress';
import { mostFor, restsOf } from './refundable';
import { stageOf } from './request';
import { demand, lineRights, needsMaker, orderRights, type Role, requestRights } from './rights';

const PARCEL_IDS = 600_001;
const AFTER_SALE_IDS = 500_001;

const refuse = (message: string): never => {
  throw new Refusal(400, message);
};

export function cancel(state: MallState, order: Order, role: Role) {
  demand(orderRights(state, order), role === 'buyer' ? 'buyerCancel' : 'sellerCancel', role);
  order.done[role === 'buyer' ? 'cancelled' : 'closed'] = state.now();
}

export function confirmReceipt(state: MallState, order: Order) {
  demand(orderRights(state, order), 'confirm', 'buyer');
  order.done.confirmed = state.now();
}

const EXTENDABLE_FOR = 3 * DAY;

/** Once, in the last three days before receipt counts as confirmed. */
export function putOffReceipt(state: MallState, order: Order) {
  demand(orderRights(state, order), 'confirm', 'buyer');
  const { receivedBy } = progressOf(state, order);
  if (order.done.extended) refuse('每笔订单只能延长一次');
  if (!receivedBy || receivedBy - state.now() > EXTENDABLE_FOR)
    refuse('距离系统自动确认收货3天内才可申请延长收货');
  order.done.extended = state.now();
}

export function remove(state: MallState, order: Order) {
  demand(orderRights(state, order), 'orderDelete', 'buyer');
  order.done.deleted = state.now();
}

/** The warehouse has begun to pack. */
export function pick(state: MallState, order: Order) {
  order.done.picked ??= state.now();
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

export type Waybill = Partial<Pick<Parcel, 'carrier' | 'number' | 'remark'>>;

/** Sends pieces of some lines, or all that is left. */
export function ship(
  state: MallState,
  order: Order,
  pieces = unsent(state, order),
  waybill: Waybill = {},
): Parcel {
  if (!progressOf(state, order).paidAt) refuse('订单尚未付款，不能发货');
  const left = unsent(state, order);
  const asked = Object.entries(pieces).filter(([, quantity]) => quantity > 0);
  if (!asked.length || asked.some(([id, quantity]) => quantity > (left[Number(id)] ?? 0)))
    refuse('没有可发货的商品');
  const parcel: Parcel = {
    id: nextId(state.book.parcels, PARCEL_IDS),
    orderId: order.id,
    at: state.now(),
    pieces: Object.fromEntries(asked),
    ...waybill,
  };
  state.book.parcels.push(parcel);
  return parcel;
}

function unsent(state: MallState, order: Order): Pieces {
  const parcels = parcelsOf(state.book, order.id);
  const asked = afterSalesOf(state.book, order.id).filter(
    (one) => stageOf(one) === 'asked' && one.type === 1,
  );
  const left = (line: Line) =>
    asked.some(({ pieces }) => (line.belongsTo ?? line.id) in pieces)
      ? 0
      : line.quantity -
        piecesBack(state, order, line) -
        parcels.reduce((sum, { pieces }) => sum + (pieces[line.id] ?? 0), 0);
  return Object.fromEntries(
    order.lines.filter((line) => isSent(state, line) && left(line) > 0).map((line) => [line.id, left(line)]),
  );
}

/** The store sends a line with the gifts that go with it. */
export function shipLine(state: MallState, order: Order, line: Line) {
  demand(lineRights(state, order, line), 'ship', 'seller');
  const left = unsent(state, order);
  const together = order.lines.filter(
    ({ id, belongsTo }) => (id === line.id || belongsTo === line.id) && left[id],
  );
  ship(state, order, Object.fromEntries(together.map(({ id }) => [id, left[id]])));
}

/** The seller names what is to be paid for a line; the platform's part stays as it was. */
export function changePrice(state: MallState, order: Order, line: Line, fee: number) {
  demand(lineRights(state, order, line), 'modifyPrice', 'seller');
  if (fee < 0 || !Number.isSafeInteger(fee)) refuse('请输入正确的成交价');
  line.cuts = { ...line.cuts, change: line.cuts.change + fee - paidFeeOf(line) };
}

export interface Application extends Pick<AfterSale, 'by' | 'type' | 'reason' | 'note' | 'pictures'> {
  /** For the whole order without them. */
  line?: Line;
  quantity?: number;
  fee?: number;
}

/** What an application claims: everything that is left unless it says less. */
export function claimOf(state: MallState, order: Order, { line, type, quantity, fee }: Application) {
  const rests = restsOf(state, order);
  const lines = line ? [line] : order.lines.filter(({ belongsTo }) => !belongsTo);
  const claims = lines.map(({ id }) => {
    const rest = rests.get(id) ?? { quantity: 0, fee: 0 };
    const pieces = type === 2 ? 0 : (quantity ?? rest.quantity);
    if (pieces > rest.quantity) refuse(`最多可退${rest.quantity}件`);
    return { id, pieces, most: mostFor(rest, type === 2 ? rest.quantity : pieces) };
  });
  const most = claims.reduce((sum, claim) => sum + claim.most, 0);
  if (fee !== undefined && (fee <= 0 || fee > most)) refuse(`退款金额最多为${(most / 100).toFixed(2)}元`);
  return { pieces: Object.fromEntries(claims.map(({ id, pieces }) => [id, pieces])), fee: fee ?? most };
}

export function apply(state: MallState, order: Order, application: Application): AfterSale {
  const { by, type, reason, note, pictures, line } = application;
  const rights = line ? lineRights(state, order, line) : orderRights(state, order);
  const right = ['refundApply', 'returnApply', 'returnApplyConfirmed'].find((text) =>
    rights[text]?.includes(by),
  );
  if (!right || (right === 'refundApply') !== (type === 1)) refuse('订单状态已变化，请刷新后重试');
  const request: AfterSale = {
    id: nextId(state.book.afterSales, AFTER_SALE_IDS),
    orderId: order.id,
    at: state.now(),
    by,
    type,
    isWhole: !line,
    ...claimOf(state, order, application),
    reason,
    note,
    pictures,
    times: {},
  };
  if (!request.fee) refuse('没有可退的金额');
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
  demand(requestRights(order, request), right, role);
  const step = right === 'applyCancel' ? 'canceledAt' : right === 'refund' ? 'refundedAt' : undefined;
  const time: keyof AfterSaleTimes =
    step ?? (right.endsWith('Agree') ? 'sellerAgreedAt' : 'sellerRejectedAt');
  request.times[time] = state.now();
  if (refusal !== undefined) request.refusal = refusal;
}

/** Steps that happen outside the app: the maker decides, goods travel, the bank refuses. */
const ELSEWHERE: Partial<Record<keyof AfterSaleTimes, (order: Order, request: AfterSale) => boolean>> = {
  quorvelAgreedAt: (order, request) => needsMaker(order, request) && Boolean(request.times.sellerAgreedAt),
  quorvelRejectedAt: (order, request) => needsMaker(order, request) && Boolean(request.times.sellerAgreedAt),
  buyerReturnedAt: (_order, { type, times }) => type === 3 && Boolean(times.sellerAgreedAt),
  sellerConfirmedAt: (_order, { times }) => Boolean(times.buyerReturnedAt),
  sellerRejectConfirmedAt: (_order, { times }) => Boolean(times.buyerReturnedAt),
  payoutRefusedAt: (_order, { times }) => Boolean(times.sellerAgreedAt),
};

export function happen(state: MallState, order: Order, request: AfterSale, time: keyof AfterSaleTimes) {
  const isInTurn = ELSEWHERE[time]?.(order, request);
  if (!isInTurn || request.times[time] || request.times.refundedAt || request.times.canceledAt)
    refuse(`"${time}" can't happen to after-sale ${request.id} now`);
  request.times[time] = state.now();
}
