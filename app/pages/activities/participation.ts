import { formatDate } from 'app/core/format/date';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { ActivityRow } from 'app/domain/activity';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { formatAttributes, getOrderLines } from 'app/domain/order/lines';
import type { FinalPaymentTimes } from 'app/domain/order/presale';

/** A booking, presale or flash sale that the user takes part in, in one format for `ActivityCard`. */
export interface Participation {
  itemId: Id;
  name?: string;
  image?: string;
  attributes: string;
  /** Label of `joinedAt`, such as "预约时间". */
  joinedLabel: string;
  joinedAt: string;
  price: string;
  /** Shown instead of the price until the sale starts. */
  teaserPrice?: string;
  /** The user can buy the item, or pay the final payment of a presale, from `startAt` to `endAt`. */
  startAt: number;
  endAt: number;
  /** Label in front of the countdown to `startAt`. */
  countdownLabel: string;
  /** Whether the promotion has ended before `endAt`. */
  isOver?: boolean;
  /** The presale order; undefined for bookings and flash sales. */
  order?: ShopOrderDetail;
}

export function bookingToParticipation(row: ActivityRow): Participation {
  const { bookingLog, item = {}, sku, promotionPrice, promotionStatus, sharebPrice } = row;
  return {
    itemId: bookingLog.itemId,
    name: item.name,
    image: item.mainImage,
    attributes: (sku?.attrs ?? []).flatMap(({ attrVal }) => attrVal || []).join('，'),
    joinedLabel: '预约时间',
    joinedAt: formatDate(bookingLog.updatedAt),
    price: promotionPrice === undefined ? '' : formatPrice(promotionPrice),
    teaserPrice: sharebPrice,
    startAt: row.promotionOrderStartAt ?? 0,
    endAt: row.promotionOrderEndAt ?? 0,
    countdownLabel: '距开抢还有',
    isOver: promotionStatus === -1 || promotionStatus === -2,
  };
}

export function presaleToParticipation(order: ShopOrderDetail): Participation {
  const lines = getOrderLines(order).map(({ skuOrder }) => skuOrder);
  const last = lines.at(-1);
  const times = parseJson<FinalPaymentTimes>(
    order.preSalePromotion?.behaviorParams?.skuWithPresaleTimeInfo,
    {},
  );
  return {
    itemId: last?.itemId ?? '',
    name: last?.itemName,
    image: last?.skuImage,
    attributes: lines.flatMap((line) => formatAttributes(line, '，') || []).join('，'),
    joinedLabel: '支付定金时间',
    joinedAt: formatDate(order.payments?.[0]?.paidAt),
    price: order.shopOrder.fee ? formatPrice(order.shopOrder.fee) : '',
    startAt: times.finalPaymentStartAt ?? 0,
    endAt: times.finalPaymentEndAt ?? 0,
    countdownLabel: '距开始 ',
    order,
  };
}

export const isFinalPaymentPaid = ({ order }: Participation) =>
  order !== undefined && order.shopOrder.status !== OrderStatus.unpaid;
