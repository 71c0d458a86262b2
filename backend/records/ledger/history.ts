import type { MallState } from '../../state';
import { addressesOf } from '../addresses';
import { OWN_SHOP, skuById } from '../catalogue';
import { personById } from '../people';
import { DAY, MINUTE } from '../seeded';
import type { Line, Order } from './order';
import { beginPayment, settle } from './pay';

/** The mall as it was so many days before it opened: what is done with it carries that day. */
export const daysAgo = (state: MallState, days: number): MallState => ({
  ...state,
  now: () => Math.round(state.startedAt - days * DAY),
});

export interface Bought
  extends Partial<Pick<Line, 'quantity' | 'price' | 'isInstall' | 'isByStore' | 'deposit'>> {
  skuId: number;
  /** What was taken off for all pieces. */
  cuts?: Partial<Line['cuts']>;
  /** SKU ids of what belongs to it; gifts cost nothing. */
  services?: number[];
  gift?: number;
}

type Changes = Partial<Omit<Order, 'id' | 'buyerId' | 'lines' | 'at'>>;

const NO_CUTS = { item: 0, shop: 0, platform: 0, points: 0, change: 0 };

function linesOf(state: MallState, orderId: number, bought: Bought[]): Line[] {
  let next = orderId * 10;
  return bought.flatMap(({ services = [], gift, cuts, ...goods }) => {
    const { quantity = 1 } = goods;
    next += 1;
    const id = next;
    const belonging = [...services, ...(gift ? [gift] : [])].map((skuId): Line => {
      next += 1;
      const price = skuId === gift ? 0 : skuById(state.catalogue, skuId).sku.price;
      return {
        id: next,
        skuId,
        quantity: skuId === gift ? 1 : quantity,
        price,
        belongsTo: id,
        cuts: NO_CUTS,
      };
    });
    const { price } = skuById(state.catalogue, goods.skuId).sku;
    return [{ id, price, ...goods, quantity, cuts: { ...NO_CUTS, ...cuts } }, ...belonging];
  });
}

/** Writes an order down as it was agreed on that day, whatever is for sale now. */
export function ordered(
  then: MallState,
  buyerId: number,
  id: number,
  bought: Bought[],
  changes: Changes = {},
): Order {
  const { realName, mobile } = personById(then.people, buyerId);
  const [own] = addressesOf(then.addresses, buyerId);
  const receiver = own ?? { ...then.addresses[0], personId: buyerId, receiveUserName: realName, mobile };
  const order: Order = {
    id,
    purchase: id,
    shopId: OWN_SHOP,
    buyerId,
    channel: 4,
    at: then.now(),
    receiver: { ...receiver },
    note: '',
    lines: linesOf(then, id, bought),
    done: {},
    ...changes,
  };
  then.book.orders.push(order);
  return order;
}

/** Some minutes after what came before. */
export const soon = (then: MallState, minutes = 3): MallState => ({
  ...then,
  now: () => then.now() + minutes * MINUTE,
});

export const payFor = (then: MallState, order: Order, channel = 'wechatpay-app', isHeard = true) =>
  settle(then, beginPayment(then, [order], channel).id, isHeard);
