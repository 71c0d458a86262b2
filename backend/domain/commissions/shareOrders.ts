/*
 * Turns a seller's earnings into two lists: the orders behind them, and the refunds that reduced
 * them. Both start by grouping the seller's own earnings by order, then add the buyer, the referer
 * and the promoter's commission, which is looked up among the earnings of all sellers. The order
 * list has one entry per order with its lines inside, whereas the refund list has one entry per
 * refunded line, with the latest refund first. Orders are compared by object identity, so `own`
 * and `all` must refer to the same order objects.
 */
import type { ShareOrder, ShareSkuOrder } from 'app/domain/commission';
import { OrderStatus } from 'app/domain/order';
import type { BackendState } from '../../state';
import { findPerson, isEmployee } from '../accounts/people';
import type { AfterSale } from '../afterSales/afterSale';
import { getRemaindersBeforeAndAfter, type Remainder } from '../afterSales/refundable';
import { getAfterSales } from '../ledger';
import { getPaidFee } from '../orders/amounts';
import type { Order, OrderLine } from '../orders/order';
import { toSkuOrder } from '../orders/orderDetail';
import { getOrderStatus } from '../orders/orderStatus';
import { type Earning, getLineCommission } from './earnings';

const REFERERS = { employee: 1, partnerShop: 3, promoter: 9 };

const sum = (earnings: Earning[]) => earnings.reduce((total, { amount }) => total + amount, 0);

/**
 * Returns one status for several earnings: the most advanced one. It is 0 (returned) only if all items were returned.
 */
const getEarningStatus = (earnings: Earning[]) => Math.max(...earnings.map(({ status }) => status));

/**
 * Without a referer only the brand page can give an origin. With one, only a promoter has an
 * origin: 3 from the brand page, otherwise 1.
 */
function toReferer({ people }: BackendState, { refererId, isFromBrandPage }: Order) {
  if (!refererId) return { origin: isFromBrandPage ? 2 : undefined };
  const referer = findPerson(people, refererId);
  // The promoter flag is tested first, so an employee who is also a promoter counts as a promoter
  // and gets type 9.
  const kind = referer.isRetailer ? 'promoter' : isEmployee(referer) ? 'employee' : 'partnerShop';
  return {
    refererId,
    refererName: referer.nickname,
    refererType: REFERERS[kind],
    origin: kind === 'promoter' ? (isFromBrandPage ? 3 : 1) : undefined,
  };
}

/** Sellers see only whether an order is paid, received or refunded. */
function getSellerOrderStatus(state: BackendState, order: Order): number {
  const { status, progress } = getOrderStatus(state, order);
  // Refunded and returned must come first, because such an order can still have the times of its
  // payment and receipt, which would otherwise decide the status.
  if (status === OrderStatus.refunded || status === OrderStatus.returned) return status;
  if (progress.receivedAt) return OrderStatus.received;
  return progress.paidAt ? OrderStatus.paid : OrderStatus.unpaid;
}

/**
 * A line without an earning is still shown, with a rate of 0 and no status.
 */
function toShareSkuOrder(
  state: BackendState,
  order: Order,
  line: OrderLine,
  earning?: Earning,
): ShareSkuOrder {
  const { itemId, itemName, skuImage, quantity, extra } = toSkuOrder(state, order, line);
  return {
    skuOrderId: line.id,
    itemId,
    itemName,
    skuImage,
    quantity,
    extra,
    fee: getPaidFee(line),
    commissionRate: earning?.rate ?? 0,
    commissionStatus: earning?.status,
  };
}

const toCommonFields = (state: BackendState, order: Order) => ({
  orderId: order.id,
  type: 1,
  channel: order.channel,
  buyerId: order.buyerId,
  buyerName: findPerson(state.people, order.buyerId).nickname,
  orderAt: order.placedAt,
  ...toReferer(state, order),
});

/**
 * The map uses the order object as its key, so two copies of one order would form two groups. A
 * group has at least one earning, which `getEarningStatus` relies on, since `Math.max` without
 * arguments returns -Infinity.
 */
function groupByOrder(earnings: Earning[]): [Order, Earning[]][] {
  const groups = new Map<Order, Earning[]>();
  for (const earning of earnings) groups.set(earning.order, [...(groups.get(earning.order) ?? []), earning]);
  return [...groups].sort(([one], [other]) => other.placedAt - one.placedAt);
}

const getPromoterEarnings = (all: Earning[], order: Order) =>
  all.filter((one) => one.order === order && one.kind === 'promoter');

/**
 * Returns the orders behind a seller's earnings. `all` contains the earnings of all sellers, because an order also
 * shows its promoter's commission.
 */
export const getShareOrders = (state: BackendState, all: Earning[], own: Earning[]): ShareOrder[] =>
  groupByOrder(own).map(([order, earnings]) => {
    // Some earnings belong to a whole order and have no line. They don't add to the commission
    // shown here, but they do count for its status.
    const onLines = earnings.filter(({ line }) => line);
    // With no promoter earnings, the spread of `promoters.length && …` below spreads 0, which adds
    // no fields, and the status is not calculated for an empty list.
    const promoters = getPromoterEarnings(all, order);
    const [commission, commissionStatus] = [sum(onLines), getEarningStatus(earnings)];
    // Lines with a parent are left out of both the displayed lines and the total fee.
    const lines = order.lines.filter(({ parentLineId }) => !parentLineId);
    return {
      id: order.id,
      ...toCommonFields(state, order),
      status: getSellerOrderStatus(state, order),
      skuOrders: lines.map((line) =>
        toShareSkuOrder(
          state,
          order,
          line,
          onLines.find((earning) => earning.line === line),
        ),
      ),
      fee: lines.reduce((total, line) => total + getPaidFee(line), 0),
      commission,
      commissionStatus,
      shopCommission: commission,
      shopCommissionStatus: commissionStatus,
      ...(promoters.length && {
        refererCommission: sum(promoters),
        refererCommissionStatus: getEarningStatus(promoters),
      }),
    };
  });

/**
 * One refunded line of a request. Both maps are keyed by line ID and describe the whole order, so
 * the lines of one request share them.
 */
interface Refund {
  request: AfterSale;
  line: OrderLine;
  before: Map<number, Remainder>;
  after: Map<number, Remainder>;
}

/** Completed refunds line by line, with what was left of the order before and after each. */
const getLineRefunds = (state: BackendState, order: Order): Refund[] =>
  getAfterSales(state.ledger, order.id)
    .filter(({ times }) => times.refundedAt !== undefined)
    .flatMap((request) => {
      // The remainders are calculated once per request. The `in` check below looks only at whether
      // the line has a key in `quantities`, so a line stored with quantity 0 is included too.
      const remainders = getRemaindersBeforeAndAfter(state, order, request);
      return order.lines
        .filter(({ id }) => id in request.quantities)
        .map((line) => ({ request, line, ...remainders }));
    });

/**
 * The revoked amount is the commission on what was left before the refund minus that on what was
 * left after it, at the rate of the earning. If those are 90 and 60, the refund took away 30.
 * Earnings without a line match nothing here, so they add 0.
 */
const getRevokedCommission = ({ line, before, after }: Refund, earnings: Earning[]) =>
  earnings
    .filter((earning) => earning.line === line)
    .reduce(
      (total, { order, rate }) =>
        total + getLineCommission(order, line, before, rate) - getLineCommission(order, line, after, rate),
      0,
    );

/**
 * The status of commissions on returned items. They were never paid out, because payouts happen only after the
 * after-sales period.
 */
const NEVER_PAID = 0;

/** Returns the refunds that have reduced a seller's earnings, line by line. */
export const getShareRefunds = (state: BackendState, all: Earning[], own: Earning[]): ShareOrder[] =>
  groupByOrder(own)
    .flatMap(([order, earnings]) =>
      getLineRefunds(state, order)
        .filter((refund) => earnings.some(({ line }) => !line || line === refund.line))
        .map((refund): ShareOrder => {
          const { request, line, before, after } = refund;
          // A line that is missing from a map has nothing left. With a fee of 5000 before and no
          // entry after, the refunded fee is 5000 - 0 = 5000.
          const [had, left] = [before, after].map(
            (remainders) => remainders.get(line.id) ?? { fee: 0, quantity: 0 },
          );
          const commission = getRevokedCommission(refund, earnings);
          // One request can cover several lines, so its ID alone would not be unique in the list.
          // The quantity below falls back to the full quantity of the line if the request stores
          // 0.
          return {
            id: `${request.id}-${line.id}`,
            ...toCommonFields(state, order),
            refundAt: request.times.refundedAt,
            refundFee: had.fee - left.fee,
            shareSkuOrder: {
              ...toShareSkuOrder(
                state,
                order,
                line,
                earnings.find((earning) => earning.line === line),
              ),
              quantity: request.quantities[line.id] || line.quantity,
              fee: had.fee - left.fee,
            },
            commission,
            commissionStatus: NEVER_PAID,
            shopCommission: commission,
            shopCommissionStatus: NEVER_PAID,
            refererCommission: getRevokedCommission(refund, getPromoterEarnings(all, order)),
            refererCommissionStatus: NEVER_PAID,
          };
        }),
    )
    .sort((one, other) => (other.refundAt ?? 0) - (one.refundAt ?? 0));
