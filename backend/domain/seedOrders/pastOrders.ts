import type { BackendState } from '../../state';
import { getAddresses } from '../accounts/addresses';
import { findPerson } from '../accounts/people';
import { findSku, OWN_SHOP_ID } from '../catalog/catalog';
import type { Order, OrderLine } from '../orders/order';
import { completePayment, startPayment } from '../payments/pay';
import { DAY, MINUTE } from '../seededRandom';

/** The mall as it was so many days before it opened: what is done with it carries that day. */
export const rewindState = (state: BackendState, days: number): BackendState => ({
  ...state,
  now: () => Math.round(state.startedAt - days * DAY),
});

export interface SeedLine
  extends Partial<Pick<OrderLine, 'quantity' | 'price' | 'isInstall' | 'isShippedByStore' | 'deposit'>> {
  skuId: number;
  /** What was taken off for all pieces. */
  cuts?: Partial<OrderLine['cuts']>;
  /** SKU ids of what belongs to it; gifts cost nothing. */
  services?: number[];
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
    const belonging = [...services, ...(gift ? [gift] : [])].map((skuId): OrderLine => {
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
    return [{ id, price, ...goods, quantity, cuts: { ...NO_CUTS, ...cuts } }, ...belonging];
  });
}

/** Writes an order down as it was agreed on that day, whatever is for sale now. */
export function createPastOrder(
  then: BackendState,
  buyerId: number,
  id: number,
  bought: SeedLine[],
  changes: OrderOverrides = {},
): Order {
  const { realName, mobile } = findPerson(then.people, buyerId);
  const [own] = getAddresses(then.addresses, buyerId);
  const receiver = own ?? { ...then.addresses[0], personId: buyerId, receiveUserName: realName, mobile };
  const order: Order = {
    id,
    checkoutId: id,
    shopId: OWN_SHOP_ID,
    buyerId,
    channel: 4,
    placedAt: then.now(),
    receiver: { ...receiver },
    note: '',
    lines: createLines(then, id, bought),
    timestamps: {},
    ...changes,
  };
  then.ledger.orders.push(order);
  return order;
}

/** Some minutes after what came before. */
export const forwardState = (then: BackendState, minutes = 3): BackendState => ({
  ...then,
  now: () => then.now() + minutes * MINUTE,
});

export const payOrder = (then: BackendState, order: Order, channel = 'wechatpay-app', isHeard = true) =>
  completePayment(then, startPayment(then, [order], channel).id, isHeard);
