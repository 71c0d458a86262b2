import type { BackendState } from '../../state';
import { getAddresses } from '../accounts/addresses';
import { findPerson } from '../accounts/people';
import { findSku, OFFICIAL_SHOP_ID } from '../catalog/catalog';
import type { Order, OrderLine } from '../orders/order';
import { completePayment, startPayment } from '../payments/pay';
import { DAY, MINUTE } from '../seededRandom';

/**
 * Returns the state with its clock set back by this number of days. Use it to create seed orders, payments and so on
 * with past dates.
 */
export const rewindState = (state: BackendState, days: number): BackendState => ({
  ...state,
  now: () => Math.round(state.startedAt - days * DAY),
});

export interface SeedLine
  extends Partial<Pick<OrderLine, 'quantity' | 'price' | 'isInstall' | 'isShippedByStore' | 'deposit'>> {
  skuId: number;
  /** Discounts on the line, for all its pieces. */
  cuts?: Partial<OrderLine['cuts']>;
  /** Variant IDs of the services that belong to the line. */
  services?: number[];
  /** The variant ID of its gift. */
  gift?: number;
}

type OrderOverrides = Partial<Omit<Order, 'id' | 'buyerId' | 'lines' | 'placedAt'>>;

const NO_CUTS = { item: 0, shop: 0, platform: 0, points: 0, change: 0 };

function createLines(state: BackendState, orderId: number, bought: SeedLine[]): OrderLine[] {
  let next = orderId * 10;
  return bought.flatMap(({ services = [], gift, cuts, ...goods }) => {
    const { quantity = 1 } = goods;
    next += 1;
    const id = next;
    const attachedLines = [...services, ...(gift ? [gift] : [])].map((skuId): OrderLine => {
      next += 1;
      const price = skuId === gift ? 0 : findSku(state.catalog, skuId).sku.price;
      return {
        id: next,
        skuId,
        quantity: skuId === gift ? 1 : quantity,
        price,
        parentLineId: id,
        cuts: NO_CUTS,
      };
    });
    const { price } = findSku(state.catalog, goods.skuId).sku;
    return [{ id, price, ...goods, quantity, cuts: { ...NO_CUTS, ...cuts } }, ...attachedLines];
  });
}

/** Creates an order in the past, without checking stock and promotions as `placeOrders` does. */
export function createPastOrder(
  state: BackendState,
  buyerId: number,
  id: number,
  bought: SeedLine[],
  changes: OrderOverrides = {},
): Order {
  const { realName, mobile } = findPerson(state.people, buyerId);
  const [own] = getAddresses(state.addresses, buyerId);
  const receiver = own ?? { ...state.addresses[0], personId: buyerId, receiveUserName: realName, mobile };
  const order: Order = {
    id,
    checkoutId: id,
    shopId: OFFICIAL_SHOP_ID,
    buyerId,
    channel: 4,
    placedAt: state.now(),
    receiver: { ...receiver },
    note: '',
    lines: createLines(state, id, bought),
    timestamps: {},
    ...changes,
  };
  state.ledger.orders.push(order);
  return order;
}

/** Returns the state with its clock set forward by some minutes. Use it for the next step of a seed order. */
export const forwardState = (state: BackendState, minutes = 3): BackendState => ({
  ...state,
  now: () => state.now() + minutes * MINUTE,
});

export const payOrder = (state: BackendState, order: Order, channel = 'wechatpay-app', isConfirmed = true) =>
  completePayment(state, startPayment(state, [order], channel).id, isConfirmed);
