import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { findOrder } from '../ledger';
import { createPastPurchases, createPastSales } from '../seedOrders/randomPastOrders';
import type { Order, OrderLine } from './order';

/** Everything that the user has bought, newest first. */
export function getBuyerOrders(state: BackendState, { id }: Person): Order[] {
  createPastPurchases(state, id);
  return state.ledger.orders
    .filter(({ buyerId }) => buyerId === id)
    .sort((one, other) => other.placedAt - one.placedAt);
}

const isSellerOf = ({ extra }: Person, { shopId }: Order) => extra.o2oShopId === String(shopId);

const findLineById = (order: Order | undefined, lineId: number) =>
  order?.lines.find(({ id }) => id === lineId);

/**
 * Return the same error for missing orders and for those of other users, so that no one can find out which order IDs
 * exist.
 */
const createNotFoundError = () => new HttpError(404, '订单不存在');

export function findBuyerOrder(state: BackendState, person: Person, id: number): Order {
  createPastPurchases(state, person.id);
  const order = findOrder(state.ledger, id);
  if (order.buyerId !== person.id) throw createNotFoundError();
  return order;
}

/** Everything that the user's shop has sold, newest first. */
export function getSellerOrders(state: BackendState, person: Person): Order[] {
  createPastSales(state);
  return state.ledger.orders
    .filter((order) => isSellerOf(person, order))
    .sort((one, other) => other.placedAt - one.placedAt);
}

export function findSellerOrder(state: BackendState, person: Person, id: number): Order {
  createPastSales(state);
  const order = findOrder(state.ledger, id);
  if (!isSellerOf(person, order)) throw createNotFoundError();
  return order;
}

/** Finds an order that the user has bought, or that their shop has sold. */
export function findBuyerOrSellerOrder(state: BackendState, person: Person, id: number): Order {
  const isOwn = getBuyerOrders(state, person).some((order) => order.id === id);
  return (isOwn ? findBuyerOrder : findSellerOrder)(state, person, id);
}

interface OrderAndLine {
  order: Order;
  line: OrderLine;
}

function findLine(orders: Order[], lineId: number): OrderAndLine {
  const order = orders.find((one) => findLineById(one, lineId));
  const line = findLineById(order, lineId);
  if (!order || !line) throw createNotFoundError();
  return { order, line };
}

export const findBuyerLine = (state: BackendState, person: Person, lineId: number) =>
  findLine(getBuyerOrders(state, person), lineId);

export const findSellerLine = (state: BackendState, person: Person, lineId: number) =>
  findLine(getSellerOrders(state, person), lineId);

export const findBuyerOrSellerLine = (state: BackendState, person: Person, lineId: number) =>
  findLine([...getSellerOrders(state, person), ...getBuyerOrders(state, person)], lineId);
