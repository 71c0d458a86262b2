import type { BackendState } from '../../state';
import { findGoods, type Goods, OFFICIAL_SHOP_ID } from '../catalog/catalog';
import { ALL_CATEGORIES, getItemId, SPARE_PARTS } from '../catalog/departments';
import { isShippedByStore } from '../orders/goodsSource';
import type { Order } from '../orders/order';
import { DAY, HOUR, seededChoice, seededNumber } from '../seededRandom';
import { createPastOrder, rewindState } from './pastOrders';

/** The user with 600 old orders, for testing long lists. Nothing else belongs to them. */
const OLD_SHOPPER = 1013;
const OLD_ORDER_COUNT = 600;
const FIRST_OLD_ORDER_ID = 100_001;

/** Customers whose orders earn commissions. They were referred by two employees, a partner shop and their promoters. */
const CUSTOMERS: { buyerId: number; refererId: number; shopId?: number }[] = [
  { buyerId: 1015, refererId: 1002 },
  { buyerId: 1016, refererId: 1004 },
  { buyerId: 1017, refererId: 1005, shopId: 57 },
  { buyerId: 1018, refererId: 1014, shopId: 57 },
  { buyerId: 1019, refererId: 1003 },
];
const FIRST_SALE_ID = 200_001;
const ORDERS_PER_CUSTOMER = 60;

const getGoodsForSale = (state: BackendState): Goods[] =>
  ALL_CATEGORIES.filter((category) => category !== SPARE_PARTS)
    .flatMap((category) =>
      category.listings.map((_, index) => findGoods(state.catalog, getItemId(category, index))),
    )
    .filter(({ item }) => item.type === 1 && item.status === 1 && item.shopId === OFFICIAL_SHOP_ID);

/** Creates an order without incidents: paid immediately, shipped the next day and received some days later. */
function createRandomOrder(
  state: BackendState,
  goods: Goods[],
  buyerId: number,
  id: number,
  days: number,
  changes: Partial<Order>,
) {
  const selected = seededChoice(`old ${id}`, goods);
  const sku = seededChoice(`old sku ${id}`, selected.skus);
  const byStore = isShippedByStore(selected, changes.isInPartnerShop ?? false);
  const quantity = sku.price < 100_000 ? seededNumber(`old pieces ${id}`, 1, 3) : 1;
  const order = createPastOrder(
    rewindState(state, days),
    buyerId,
    id,
    [{ skuId: sku.id, quantity, isShippedByStore: byStore }],
    changes,
  );
  const { placedAt: at, lines } = order;
  const { ledger } = state;
  ledger.payments.push({
    id,
    orderIds: [id],
    channel: seededChoice(`old channel ${id}`, ['wechatpay-app', 'alipay-app', 'unionpay-app']),
    fee: sku.price * quantity,
    paidAt: at + HOUR / 10,
    confirmedAt: at + HOUR / 10,
  });
  if (days < 2) return order;
  const sentAt = at + DAY;
  const arrivedAt = days > 5 ? sentAt + 3 * DAY : undefined;
  const pieces = { [lines[0].id]: quantity };
  ledger.parcels.push({
    id,
    orderId: id,
    sentAt,
    ...(!byStore && { carrier: 'KJSY', number: `KJ${id}` }),
    quantities: pieces,
    arrivedAt,
  });
  if (days > 8) order.timestamps.confirmed = sentAt + 4 * DAY;
  return order;
}

/** Adds a completed return of one piece, some days after the delivery. */
function returnOnePiece(
  { ledger }: BackendState,
  { id, placedAt: at, lines: [{ id: lineId, price }] }: Order,
) {
  const day = (days: number) => at + days * DAY;
  ledger.afterSales.push({
    id,
    orderId: id,
    requestedAt: day(7),
    requestedBy: 'buyer',
    type: 3,
    isWholeOrder: false,
    quantities: { [lineId]: 1 },
    fee: price,
    reason: 1,
    note: '',
    images: [],
    times: {
      sellerAgreedAt: day(8),
      quorvelAgreedAt: day(8),
      buyerReturnedAt: day(9),
      sellerConfirmedAt: day(11),
      refundedAt: day(12),
    },
  });
}

/** One in nine orders has a return. `FIRST_RETURNED` is the index of the first one for each customer. */
const RETURN_EVERY = 9;
const FIRST_RETURNED = [6, 7, 8, 0, 1];

/** Creates promoters of 13800000003 and 13800000005: two active ones, a former one and two pending applications. */
export function createPromoterAssignments({ ledger, startedAt }: BackendState) {
  const day = (days: number) => startedAt - days * DAY;
  ledger.promoterAssignments.push(
    { id: 1, ownerId: 1003, promoterId: 1004, requestedAt: day(400), acceptedAt: day(399) },
    { id: 2, ownerId: 1005, promoterId: 1014, requestedAt: day(390), acceptedAt: day(389) },
    { id: 3, ownerId: 1003, promoterId: 1015, requestedAt: day(200), acceptedAt: day(199), endedAt: day(90) },
    { id: 4, ownerId: 1003, promoterId: 1016, requestedAt: day(2) },
    { id: 5, ownerId: 1005, promoterId: 1017, requestedAt: day(1) },
  );
}

const hasOrder = ({ ledger }: BackendState, id: number) => ledger.orders.some((order) => order.id === id);

/** Creates the user's old orders when they are first needed, because hundreds of orders would slow down every start. */
export function createPastPurchases(state: BackendState, personId: number) {
  if (CUSTOMERS.some(({ buyerId }) => buyerId === personId)) createPastSales(state);
  if (personId !== OLD_SHOPPER || hasOrder(state, FIRST_OLD_ORDER_ID)) return;
  const goods = getGoodsForSale(state);
  for (let index = 0; index < OLD_ORDER_COUNT; index += 1)
    createRandomOrder(
      state,
      goods,
      OLD_SHOPPER,
      FIRST_OLD_ORDER_ID + index,
      (OLD_ORDER_COUNT - index) * 1.7,
      {},
    );
}

/** Creates a year of orders for the sales and commission screens, when they are first needed. */
export function createPastSales(state: BackendState) {
  if (hasOrder(state, FIRST_SALE_ID)) return;
  const goods = getGoodsForSale(state);
  for (const [customerIndex, { buyerId, refererId, shopId = OFFICIAL_SHOP_ID }] of CUSTOMERS.entries())
    for (let index = 0; index < ORDERS_PER_CUSTOMER; index += 1) {
      const days = ((ORDERS_PER_CUSTOMER - index) * 365) / ORDERS_PER_CUSTOMER - customerIndex;
      const order = createRandomOrder(
        state,
        goods,
        buyerId,
        FIRST_SALE_ID + customerIndex * ORDERS_PER_CUSTOMER + index,
        Math.max(days, 1),
        {
          shopId,
          refererId,
          isInPartnerShop: shopId !== OFFICIAL_SHOP_ID,
        },
      );
      if (index % RETURN_EVERY === FIRST_RETURNED[customerIndex] && days > 14) returnOnePiece(state, order);
    }
}
