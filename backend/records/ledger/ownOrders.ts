/*
 * Finds orders and order lines for a person, either as the buyer or as the seller's shop. Past
 * orders are written into the book on demand, so each lookup first triggers that writing and only
 * then reads. The line lookups build on the order lists, which limits them to orders the person
 * bought or sold.
 */
import { HttpError } from '../../httpError';
import type { MallState } from '../../state';
import type { Person } from '../people';
import { orderById } from './book';
import type { Line, Order } from './order';
import { writePast, writeSales } from './past';

/** What somebody bought, the newest first. */
export function ordersOf(state: MallState, { id }: Person): Order[] {
  // Must come before the filter, or the orders written here would be absent from the first answer.
  writePast(state, id);
  return state.book.orders.filter(({ buyerId }) => buyerId === id).sort((one, other) => other.at - one.at);
}

/**
 * The shop id is kept as text on the person and as a number on the order, hence the conversion;
 * somebody without a shop id matches no order.
 */
const isSellerOf = ({ extra }: Person, { shopId }: Order) => extra.o2oShopId === String(shopId);

const lineIn = (order: Order | undefined, lineId: number) => order?.lines.find(({ id }) => id === lineId);

/** Nobody learns whether somebody else's order exists. */
const missing = () => new HttpError(404, '订单不存在');

export function ownOrder(state: MallState, person: Person, id: number): Order {
  writePast(state, person.id);
  const order = orderById(state.book, id);
  // Answers with the same 404 as a line that isn't found.
  if (order.buyerId !== person.id) throw missing();
  return order;
}

/** What the shop of somebody sold, the newest first. */
export function soldOrders(state: MallState, person: Person): Order[] {
  writeSales(state);
  return state.book.orders
    .filter((order) => isSellerOf(person, order))
    .sort((one, other) => other.at - one.at);
}

export function soldOrder(state: MallState, person: Person, id: number): Order {
  writeSales(state);
  const order = orderById(state.book, id);
  if (!isSellerOf(person, order)) throw missing();
  return order;
}

/** Who bought something and who sold it follow it alike. */
export function followedOrder(state: MallState, person: Person, id: number): Order {
  // Buying is tried first. Whoever didn't buy the order goes through the seller's check, which
  // also does the refusing.
  const isOwn = ordersOf(state, person).some((order) => order.id === id);
  return (isOwn ? ownOrder : soldOrder)(state, person, id);
}

interface Found {
  order: Order;
  line: Line;
}

function findLine(orders: Order[], lineId: number): Found {
  const order = orders.find((one) => lineIn(one, lineId));
  const line = lineIn(order, lineId);
  if (!order || !line) throw missing();
  return { order, line };
}

export const ownLine = (state: MallState, person: Person, lineId: number) =>
  findLine(ordersOf(state, person), lineId);

export const soldLine = (state: MallState, person: Person, lineId: number) =>
  findLine(soldOrders(state, person), lineId);

export const followedLine = (state: MallState, person: Person, lineId: number) =>
  findLine([...soldOrders(state, person), ...ordersOf(state, person)], lineId);
