/*
 * Turns earnings into the records that show where commission came from: `shareOrders` gives one
 * for each order, `shareRefunds` one for each line that a refund touched. Both group `theirs` by
 * order, and that list decides which orders appear and what commission they show; `all` is only
 * searched for the promoters' part. Earnings are matched by object identity, so they must point to
 * the very order and line objects in use here, not to copies.
 */
import type { ShareOrder, ShareSkuOrder } from 'app/records/commission';
import { OrderStatus } from 'app/records/order';
import type { MallState } from '../../state';
import { isEmployee, personById } from '../people';
import type { AfterSale } from './afterSale';
import { paidFeeOf } from './amounts';
import { afterSalesOf } from './book';
import { type Earning, earnedOn } from './earnings';
import type { Line, Order } from './order';
import { skuOrderOf } from './orderRecord';
import { standingOf } from './orderStatus';
import { type Rest, restsAround } from './refundable';

const REFERERS = { employee: 1, partnerShop: 3, promoter: 9 };

const sum = (earnings: Earning[]) => earnings.reduce((total, { amount }) => total + amount, 0);

/** Of several lines: what went back already doesn't count while another one stands. */
const statusOf = (earnings: Earning[]) => Math.max(...earnings.map(({ status }) => status));

function refererOf({ people }: MallState, { refererId, isPublic }: Order) {
  // Without a referer only the origin is told, and only for public orders.
  if (!refererId) return { origin: isPublic ? 2 : undefined };
  const referer = personById(people, refererId);
  // The promoter comes first, so an employee who also promotes counts as a promoter. Who is
  // neither counts as a partner shop.
  const kind = referer.isRetailer ? 'promoter' : isEmployee(referer) ? 'employee' : 'partnerShop';
  return {
    refererId,
    refererName: referer.nickname,
    refererType: REFERERS[kind],
    origin: kind === 'promoter' ? (isPublic ? 3 : 1) : undefined,
  };
}

/** Sellers only know whether an order is paid, received or gone. */
function statusFor(state: MallState, order: Order): number {
  // Refunded and returned come before the progress, since such an order may well have been paid
  // and received. An order that is sent but not received shows as paid.
  const { status, progress } = standingOf(state, order);
  if (status === OrderStatus.refunded || status === OrderStatus.returned) return status;
  if (progress.receivedAt) return OrderStatus.received;
  return progress.paidAt ? OrderStatus.paid : OrderStatus.unpaid;
}

/**
 * A line that earned nothing still gets its record, with rate 0 and no commission status.
 */
function lineRecord(state: MallState, order: Order, line: Line, earning?: Earning): ShareSkuOrder {
  const { itemId, itemName, skuImage, quantity, extra } = skuOrderOf(state, order, line);
  return {
    skuOrderId: line.id,
    itemId,
    itemName,
    skuImage,
    quantity,
    extra,
    fee: paidFeeOf(line),
    commissionRate: earning?.rate ?? 0,
    commissionStatus: earning?.status,
  };
}

const commonOf = (state: MallState, order: Order) => ({
  orderId: order.id,
  type: 1,
  channel: order.channel,
  buyerId: order.buyerId,
  buyerName: personById(state.people, order.buyerId).nickname,
  orderAt: order.at,
  ...refererOf(state, order),
});

/**
 * Groups by the order object itself, newest order first; within an order the earnings keep their
 * sequence.
 */
function byOrder(earnings: Earning[]): [Order, Earning[]][] {
  const groups = new Map<Order, Earning[]>();
  for (const earning of earnings) groups.set(earning.order, [...(groups.get(earning.order) ?? []), earning]);
  return [...groups].sort(([one], [other]) => other.at - one.at);
}

const promotersPart = (all: Earning[], order: Order) =>
  all.filter((one) => one.order === order && one.part === 'promoter');

/** The orders behind somebody's earnings, or behind what they pay; `all` tells what the promoters got. */
export const shareOrders = (state: MallState, all: Earning[], theirs: Earning[]): ShareOrder[] =>
  byOrder(theirs).map(([order, earnings]) => {
    // Earnings without a line add nothing to the commission, yet they bring the order into the
    // list and count for its status.
    const onLines = earnings.filter(({ line }) => line);
    // When there are none, the referer fields are left out altogether; the status of an empty list
    // would be -Infinity.
    const promoters = promotersPart(all, order);
    const [commission, commissionStatus] = [sum(onLines), statusOf(earnings)];
    // Services and gifts get no record of their own, and their price isn't part of the order's
    // `fee` here.
    const lines = order.lines.filter(({ belongsTo }) => !belongsTo);
    return {
      id: order.id,
      ...commonOf(state, order),
      status: statusFor(state, order),
      skuOrders: lines.map((line) =>
        lineRecord(
          state,
          order,
          line,
          onLines.find((earning) => earning.line === line),
        ),
      ),
      fee: lines.reduce((total, line) => total + paidFeeOf(line), 0),
      commission,
      commissionStatus,
      shopCommission: commission,
      shopCommissionStatus: commissionStatus,
      ...(promoters.length && {
        refererCommission: sum(promoters),
        refererCommissionStatus: statusOf(promoters),
      }),
    };
  });

/**
 * One refunded line. The two maps cover the whole order and are keyed by line id, so the line's
 * own share must be looked up in them.
 */
interface Refund {
  request: AfterSale;
  line: Line;
  before: Map<number, Rest>;
  after: Map<number, Rest>;
}

/** Each line that a refund took money back of, with what stood before and after it. */
const refundsOf = (state: MallState, order: Order): Refund[] =>
  afterSalesOf(state.book, order.id)
    .filter(({ times }) => times.refundedAt !== undefined)
    .flatMap((request) => {
      // Worked out once for each request; all its lines share the two maps.
      const rests = restsAround(state, order, request);
      return order.lines
        .filter(({ id }) => id in request.pieces)
        .map((line) => ({ request, line, ...rests }));
    });

/**
 * The commission is reckoned on what stood before the refund and again on what stood after, and
 * the difference is what went back: 120 before and 80 after make 40. Earnings without a line match
 * no refund and give 0.
 */
const takenBack = ({ line, before, after }: Refund, earnings: Earning[]) =>
  earnings
    .filter((earning) => earning.line === line)
    .reduce(
      (total, { order, rate }) =>
        total + earnedOn(order, line, before, rate) - earnedOn(order, line, after, rate),
      0,
    );

/** Nothing is paid out before the time for after-sales has ended: what goes back was never paid. */
const NEVER_PAID = 0;

/** What refunds took back of the same earnings, line by line. */
export const shareRefunds = (state: MallState, all: Earning[], theirs: Earning[]): ShareOrder[] =>
  byOrder(theirs)
    .flatMap(([order, earnings]) =>
      refundsOf(state, order)
        .filter((refund) => earnings.some(({ line }) => !line || line === refund.line))
        .map((refund): ShareOrder => {
          // An earning without a line lets every refund of its order through, otherwise only those
          // of earning lines pass. A refund of money alone has 0 pieces, and its record then shows
          // the full quantity of the line.
          const { request, line, before, after } = refund;
          // The refunded fee is the difference of the two: 1000 before and 700 after give 300. A
          // line missing from a map counts as 0.
          const [had, left] = [before, after].map((rests) => rests.get(line.id) ?? { fee: 0, quantity: 0 });
          const commission = takenBack(refund, earnings);
          return {
            id: `${request.id}-${line.id}`,
            ...commonOf(state, order),
            refundAt: request.times.refundedAt,
            refundFee: had.fee - left.fee,
            shareSkuOrder: {
              ...lineRecord(
                state,
                order,
                line,
                earnings.find((earning) => earning.line === line),
              ),
              quantity: request.pieces[line.id] || line.quantity,
              fee: had.fee - left.fee,
            },
            commission,
            commissionStatus: NEVER_PAID,
            shopCommission: commission,
            shopCommissionStatus: NEVER_PAID,
            refererCommission: takenBack(refund, promotersPart(all, order)),
            refererCommissionStatus: NEVER_PAID,
          };
        }),
    )
    .sort((one, other) => (other.refundAt ?? 0) - (one.refundAt ?? 0));
