import type { MallState } from '../../state';
import { type Goods, goodsById, OWN_SHOP } from '../catalogue';
import { ALL_CATEGORIES, itemIdOf, SPARE_PARTS } from '../departments';
import { DAY, HOUR, seeded, seededOf } from '../seeded';
import { daysAgo, ordered } from './history';
import type { Order } from './order';
import { isByStore } from './source';

/** Has hundreds of old orders and nothing else. */
const OLD_SHOPPER = 1013;
const OLD_ORDERS = 600;
const OLD_IDS = 100_001;

/** Who sold to whom for a year: two employees, a partner shop and a promoter of each. */
const CUSTOMERS: { buyerId: number; refererId: number; shopId?: number }[] = [
  { buyerId: 1015, refererId: 1002 },
  { buyerId: 1016, refererId: 1004 },
  { buyerId: 1017, refererId: 1005, shopId: 57 },
  { buyerId: 1018, refererId: 1014, shopId: 57 },
  { buyerId: 1019, refererId: 1003 },
];
const SALES_IDS = 200_001;
const SALES_EACH = 60;

const forSale = (state: MallState): Goods[] =>
  ALL_CATEGORIES.filter((category) => category !== SPARE_PARTS)
    .flatMap((category) =>
      category.listings.map((_, index) => goodsById(state.catalogue, itemIdOf(category, index))),
    )
    .filter(({ item }) => item.type === 1 && item.status === 1 && item.shopId === OWN_SHOP);

/** An order that went as most do: paid at once, sent the next day, received some days later. */
function bought(
  state: MallState,
  goods: Goods[],
  buyerId: number,
  id: number,
  days: number,
  changes: Partial<Order>,
) {
  const chosen = seededOf(`old ${id}`, goods);
  const sku = seededOf(`old sku ${id}`, chosen.skus);
  const byStore = isByStore(chosen, changes.isInPartnerShop ?? false);
  const quantity = sku.price < 100_000 ? seeded(`old pieces ${id}`, 1, 3) : 1;
  const order = ordered(
    daysAgo(state, days),
    buyerId,
    id,
    [{ skuId: sku.id, quantity, isByStore: byStore }],
    changes,
  );
  const { at, lines } = order;
  const { book } = state;
  book.payments.push({
    id,
    orderIds: [id],
    channel: seededOf(`old channel ${id}`, ['wechatpay-app', 'alipay-app', 'unionpay-app']),
    fee: sku.price * quantity,
    paidAt: at + HOUR / 10,
    heardAt: at + HOUR / 10,
  });
  if (days < 2) return order;
  const sentAt = at + DAY;
  const arrivedAt = days > 5 ? sentAt + 3 * DAY : undefined;
  const pieces = { [lines[0].id]: quantity };
  book.parcels.push({
    id,
    orderId: id,
    at: sentAt,
    ...(!byStore && { carrier: 'KJSY', number: `KJ${id}` }),
    pieces,
    arrivedAt,
  });
  if (days > 8) order.done.confirmed = sentAt + 4 * DAY;
  return order;
}

/** A piece that goes back some days after it came. */
function sendBack({ book }: MallState, { id, at, lines: [{ id: lineId, price }] }: Order) {
  const day = (days: number) => at + days * DAY;
  book.afterSales.push({
    id,
    orderId: id,
    at: day(7),
    by: 'buyer',
    type: 3,
    isWholeOrder: false,
    pieces: { [lineId]: 1 },
    fee: price,
    reason: 1,
    note: '',
    pictures: [],
    times: {
      sellerAgreedAt: day(8),
      quorvelAgreedAt: day(8),
      buyerReturnedAt: day(9),
      sellerConfirmedAt: day(11),
      refundedAt: day(12),
    },
  });
}

/** Every so many orders one piece goes back; it is the first one of a single customer. */
const RETURN_EVERY = 9;
const FIRST_RETURNED = [6, 7, 8, 0, 1];

/** Ties of promoters: two that sell, one that ended, and two that wait for an answer. */
export function writeTies({ book, startedAt }: MallState) {
  const day = (days: number) => startedAt - days * DAY;
  book.ties.push(
    { id: 1, ownerId: 1003, promoterId: 1004, at: day(400), accepted: day(399) },
    { id: 2, ownerId: 1005, promoterId: 1014, at: day(390), accepted: day(389) },
    { id: 3, ownerId: 1003, promoterId: 1015, at: day(200), accepted: day(199), ended: day(90) },
    { id: 4, ownerId: 1003, promoterId: 1016, at: day(2) },
    { id: 5, ownerId: 1005, promoterId: 1017, at: day(1) },
  );
}

const isWritten = ({ book }: MallState, id: number) => book.orders.some((order) => order.id === id);

/** The old orders of somebody who has hundreds of them, written when they are first asked for. */
export function writePast(state: MallState, personId: number) {
  if (CUSTOMERS.some(({ buyerId }) => buyerId === personId)) writeSales(state);
  if (personId !== OLD_SHOPPER || isWritten(state, OLD_IDS)) return;
  const goods = forSale(state);
  for (let index = 0; index < OLD_ORDERS; index += 1)
    bought(state, goods, OLD_SHOPPER, OLD_IDS + index, (OLD_ORDERS - index) * 1.7, {});
}

/** What sellers earned from, for everybody who looks at sales. */
export function writeSales(state: MallState) {
  if (isWritten(state, SALES_IDS)) return;
  const goods = forSale(state);
  for (const [place, { buyerId, refererId, shopId = OWN_SHOP }] of CUSTOMERS.entries())
    for (let index = 0; index < SALES_EACH; index += 1) {
      const days = ((SALES_EACH - index) * 365) / SALES_EACH - place;
      const order = bought(state, goods, buyerId, SALES_IDS + place * SALES_EACH + index, Math.max(days, 1), {
        shopId,
        refererId,
        isInPartnerShop: shopId !== OWN_SHOP,
      });
      if (index % RETURN_EVERY === FIRST_RETURNED[place] && days > 14) sendBack(state, order);
    }
}
