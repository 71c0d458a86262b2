import { type OrderOperation, OrderStatus } from 'app/domain/order';
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { AfterSale } from '../afterSales/afterSale';
import { getAfterSaleStage, isAfterSaleOpen } from '../afterSales/afterSaleStage';
import { getRefundable } from '../afterSales/refundable';
import { findSku } from '../catalog/catalog';
import type { Order, OrderLine } from './order';
import { getOrderStatus, type OrderStatusInfo } from './orderStatus';
import { getItemKind } from './progress';

export type Role = 'buyer' | 'seller';

/**
 * The actions that are possible at the moment, and who may execute them. The keys are the action names that the API
 * sends to the app.
 */
type Permissions = Partial<Record<string, Role[]>>;

const { unpaid, paid, sent, received, reviewed } = OrderStatus;
const ENDED: number[] = [
  OrderStatus.cancelled,
  OrderStatus.closed,
  OrderStatus.expired,
  OrderStatus.refunded,
  OrderStatus.returned,
  reviewed,
];

const toOperations = (permissions: Permissions): OrderOperation[] =>
  Object.entries(permissions).flatMap(([text, operator]) => (operator?.length ? [{ text, operator }] : []));

function isPayable(state: BackendState, { presale }: Order, { progress }: OrderStatusInfo) {
  if (progress.isPaymentUnconfirmed) return false;
  return !presale || !progress.depositPaidAt || state.now() >= presale.finalPaymentStartAt;
}

export function getOrderPermissions(
  state: BackendState,
  order: Order,
  orderStatus = getOrderStatus(state, order),
): Permissions {
  const { baseStatus, progress, status } = orderStatus;
  const isOpenToPay = baseStatus === unpaid && isPayable(state, order, orderStatus);
  const isUntouched = baseStatus === unpaid && !progress.depositPaidAt && !progress.isPaymentUnconfirmed;
  return {
    ...(isOpenToPay && { pay: ['buyer'] }),
    ...(isUntouched && { buyerCancel: ['buyer'], sellerCancel: ['seller'] }),
    ...(baseStatus === paid && !containsItemKind(state, order, '4') && { refundApply: ['buyer'] }),
    ...(baseStatus === sent && progress.isAllSent && { confirm: ['buyer'] }),
    ...(ENDED.includes(status) && !order.timestamps.deleted && { orderDelete: ['buyer'] }),
  };
}

const containsItemKind = (state: BackendState, { lines }: Order, kind: string) =>
  lines.some(({ skuId }) => getItemKind(findSku(state.catalog, skuId).goods) === kind);

/**
 * Returns the actions for a single line. Gifts and services have none of their own, and card codes can't be returned.
 * Nothing can be returned after the after-sales period.
 */
export function getLinePermissions(
  state: BackendState,
  order: Order,
  line: OrderLine,
  status = getOrderStatus(state, order),
): Permissions {
  const { baseStatus = 0 } = status.lines.get(line.id) ?? {};
  const kind = getItemKind(findSku(state.catalog, line.skuId).goods);
  if (line.parentLineId) return {};
  if (baseStatus === unpaid && status.baseStatus === unpaid)
    return order.presale || status.progress.isPaymentUnconfirmed ? {} : { modifyPrice: ['seller'] };
  const rest = getRefundable(state, order).get(line.id);
  const hasRest = Boolean(rest?.quantity && rest.fee);
  const canSend = baseStatus === paid && line.isShippedByStore && !kind;
  if (!hasRest || kind === '4' || status.progress.settledAt) return { ...(canSend && { ship: ['seller'] }) };
  return {
    ...(canSend && { ship: ['seller'] }),
    ...(baseStatus === paid && { refundApply: ['buyer'] }),
    ...(baseStatus === sent && { returnApply: ['buyer', 'seller'] }),
    ...(baseStatus === received && { returnApplyConfirmed: ['buyer', 'seller'] }),
  };
}

export const getOrderOperations = (state: BackendState, order: Order, status?: OrderStatusInfo) =>
  toOperations(getOrderPermissions(state, order, status));

export const getLineOperations = (
  state: BackendState,
  order: Order,
  line: OrderLine,
  status?: OrderStatusInfo,
) => toOperations(getLinePermissions(state, order, line, status));

/** 1: the official shop; 2: a third-party shop; 3: a partner shop. */
export function getOrderSource({ shopId, isInPartnerShop }: Order): 1 | 2 | 3 {
  if (isInPartnerShop) return 3;
  return shopId === 1 ? 1 : 2;
}

/**
 * Whether the brand has to approve a refund request after the seller. It has to for single lines, unless the
 * seller delivered them.
 */
export function needsBrandApproval(
  order: Order,
  { isWholeOrder: isWhole, type, quantities }: AfterSale,
): boolean {
  const source = getOrderSource(order);
  if (isWhole || source === 2) return false;
  const [first] = order.lines.filter(({ id }) => id in quantities);
  return source === 1 || type === 1 || !first?.isShippedByStore;
}

export function getAfterSalePermissions(order: Order, request: AfterSale): Permissions {
  const { times, type, requestedBy } = request;
  const stage = getAfterSaleStage(request);
  const isForGoods = type === 3;
  const isAgreed = Boolean(needsBrandApproval(order, request) ? times.quorvelAgreedAt : times.sellerAgreedAt);
  const canPay = isForGoods ? stage === 'accepted' : stage === 'agreed' && isAgreed;
  const kind = isForGoods ? 'return' : 'refund';
  return {
    ...(isAfterSaleOpen(request) && !times.buyerReturnedAt && { applyCancel: [requestedBy] }),
    ...(stage === 'requested' && { [`${kind}ApplyAgree`]: ['seller'], [`${kind}ApplyReject`]: ['seller'] }),
    ...(canPay && { refund: ['seller'] }),
  };
}

export const getAfterSaleOperations = (order: Order, request: AfterSale) =>
  toOperations(getAfterSalePermissions(order, request));

/** Call this before every change of an order, because the app may still show buttons for an earlier status. */
export function assertAllowed(permissions: Permissions, action: string, role: Role) {
  if (!permissions[action]?.includes(role)) throw new HttpError(400, '订单状态已变化，请刷新后重试');
}
