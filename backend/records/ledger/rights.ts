/*
 * Works out who may do what right now with an order, one of its lines or an after-sale request.
 * Three functions build a table from the name of an action to the roles that may take it, and
 * nothing of it is stored. The screens get these tables as lists of operations, while writes look
 * into the same tables before they change anything, so both follow one set of rules.
 */
import { type OrderOperation, OrderStatus } from 'app/records/order';
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import { skuById } from '../catalogue';
import type { AfterSale } from './afterSale';
import type { Line, Order } from './order';
import { type OrderStanding, standingOf } from './orderStatus';
import { itemKindOf } from './progress';
import { restsOf } from './refundable';
import { isOpen, stageOf } from './request';

export type Role = 'buyer' | 'seller';

/** What somebody may do now, by the names that the screens know. */
type Rights = Partial<Record<string, Role[]>>;

const { unpaid, paid, sent, received, reviewed } = OrderStatus;
/**
 * The statuses in which the buyer may delete an order; typed as plain numbers so that `includes`
 * takes any status.
 */
const ENDED: number[] = [
  OrderStatus.cancelled,
  OrderStatus.closed,
  OrderStatus.expired,
  OrderStatus.refunded,
  OrderStatus.returned,
  reviewed,
];

/**
 * Names without a role are left out.
 */
const operations = (rights: Rights): OrderOperation[] =>
  Object.entries(rights).flatMap(([text, operator]) => (operator?.length ? [{ text, operator }] : []));

/**
 * While a payment is unheard, paying again is closed. A presale takes its deposit at once, but
 * after it nothing more until the final payment starts.
 */
function isPayable(state: MallState, { presale }: Order, { progress }: OrderStanding) {
  if (progress.isUnheard) return false;
  return !presale || !progress.depositPaidAt || state.now() >= presale.finalPaymentStartAt;
}

export function orderRights(state: MallState, order: Order, standing = standingOf(state, order)): Rights {
  const { former, progress, status } = standing;
  const isOpenToPay = former === unpaid && isPayable(state, order, standing);
  // Cancelling closes once any money has moved, even if the mall hasn't heard of it. A presale
  // with its deposit paid can thus still be open to pay and no longer be cancelled.
  const isUntouched = former === unpaid && !progress.depositPaidAt && !progress.isUnheard;
  // A condition that fails spreads `false`, which adds no key, so a missing name means that nobody
  // has the right.
  return {
    ...(isOpenToPay && { pay: ['buyer'] }),
    ...(isUntouched && { buyerCancel: ['buyer'], sellerCancel: ['seller'] }),
    ...(former === paid && !hasKind(state, order, '4') && { refundApply: ['buyer'] }),
    ...(former === sent && progress.isAllSent && { confirm: ['buyer'] }),
    ...(ENDED.includes(status) && !order.done.deleted && { orderDelete: ['buyer'] }),
  };
}

const hasKind = (state: MallState, { lines }: Order, kind: string) =>
  lines.some(({ skuId }) => itemKindOf(skuById(state.catalogue, skuId).goods) === kind);

/** Gifts and services follow their goods, card codes can't come back, and what has settled stays. */
export function lineRights(
  state: MallState,
  order: Order,
  line: Line,
  standing = standingOf(state, order),
): Rights {
  const { former = 0 } = standing.lines.get(line.id) ?? {};
  const kind = itemKindOf(skuById(state.catalogue, line.skuId).goods);
  if (line.belongsTo) return {};
  // Prices change only before payment, and never in a presale.
  if (former === unpaid && standing.former === unpaid)
    return order.presale || standing.progress.isUnheard ? {} : { modifyPrice: ['seller'] };
  const rest = restsOf(state, order).get(line.id);
  // Both must be left: a line with 2 pieces whose money all went back can't be asked for again.
  // Refused and withdrawn requests don't reduce the rest, so after them the right returns.
  const hasRest = Boolean(rest?.quantity && rest.fee);
  const canSend = former === paid && line.isByStore && !kind;
  // Shipping doesn't depend on what can be returned, so it survives here.
  if (!hasRest || kind === '4' || standing.progress.settledAt)
    return { ...(canSend && { ship: ['seller'] }) };
  return {
    ...(canSend && { ship: ['seller'] }),
    ...(former === paid && { refundApply: ['buyer'] }),
    ...(former === sent && { returnApply: ['buyer', 'seller'] }),
    ...(former === received && { returnApplyConfirmed: ['buyer', 'seller'] }),
  };
}

export const operationsOf = (state: MallState, order: Order, standing?: OrderStanding) =>
  operations(orderRights(state, order, standing));

export const lineOperationsOf = (state: MallState, order: Order, line: Line, standing?: OrderStanding) =>
  operations(lineRights(state, order, line, standing));

/** 1 the mall's goods, 2 another shop's own, 3 the maker's in a partner shop. */
export function sourceOfOrder({ shopId, isInPartnerShop }: Order): 1 | 2 | 3 {
  // Comes first, since the partner shop's mark outweighs the shop id.
  if (isInPartnerShop) return 3;
  return shopId === 1 ? 1 : 2;
}

/** Over single lines the maker decides after the shop, unless the store has delivered them itself. */
export function needsMaker(order: Order, { isWholeOrder: isWhole, type, pieces }: AfterSale): boolean {
  const source = sourceOfOrder(order);
  if (isWhole || source === 2) return false;
  // All claimed lines are keys of `pieces`, also those with 0 pieces; the first one decides.
  const [first] = order.lines.filter(({ id }) => id in pieces);
  // For source 1 the maker always has a say. For source 3 it has one on type 1, and on other types
  // unless the store delivers: a type 3 request for a line with `isByStore` ends with the shop.
  return source === 1 || type === 1 || !first?.isByStore;
}

export function requestRights(order: Order, request: AfterSale): Rights {
  const { times, type, by } = request;
  const stage = stageOf(request);
  const isForGoods = type === 3;
  const isAgreed = Boolean(needsMaker(order, request) ? times.quorvelAgreedAt : times.sellerAgreedAt);
  // Goods must have been accepted before the money goes back. Without goods, the agreement of
  // whoever has the last word is enough.
  const canPay = isForGoods ? stage === 'accepted' : stage === 'agreed' && isAgreed;
  const kind = isForGoods ? 'return' : 'refund';
  // Only the side that asked can cancel, and only until the goods are on their way back. The
  // answers are named by kind: type 3 gives `returnApplyAgree`, types 1 and 2 both give
  // `refundApplyAgree`.
  return {
    ...(isOpen(request) && !times.buyerReturnedAt && { applyCancel: [by] }),
    ...(stage === 'asked' && { [`${kind}ApplyAgree`]: ['seller'], [`${kind}ApplyReject`]: ['seller'] }),
    ...(canPay && { refund: ['seller'] }),
  };
}

export const requestOperationsOf = (order: Order, request: AfterSale) =>
  operations(requestRights(order, request));

/** Every write asks first: a screen may show yesterday's buttons. */
export function assertAllowed(rights: Rights, text: string, role: Role) {
  // An unknown name fails just like a wrong role.
  if (!rights[text]?.includes(role)) throw new HttpError(400, '订单状态已变化，请刷新后重试');
}
