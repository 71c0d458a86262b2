import { formatDate } from 'app/core/format/date';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { ActivityRow } from 'app/domain/activity';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import { formatAttributes, getOrderLines } from 'app/domain/order/lines';
import type { FinalPaymentTimes } from 'app/domain/order/presale';

/** Something that the user takes part in, whatever its kind. */
export interface Participation {
  itemId: Id;
  name?: string;
  picture?: string;
  attributes: string;
  /** What the user did to take part. */
  joinedLabel: string;
  joinedAt: string;
  price: string;
  /** In place of the price until it begins. */
  teaserPrice?: string;
  /** When there is something to do. */
  startAt: number;
  endAt: number;
  /** Before the time until it begins. */
  countdownLabel: string;
  /** It has ended before its time. */
  isOver?: boolean;
  /** Of a presale. */
  order?: ShopOrderDetail;
}

export function fromBooking(row: ActivityRow): Participation {
  const { bookingLog, item = {}, sku, promotionPrice, promotionStatus, sharebPrice } = row;
  return {
    itemId: bookingLog.itemId,
    name: item.name,
    picture: item.mainImage,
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

export function fromPresale(order: ShopOrderDetail): Participation {
  const lines = getOrderLines(order).map(({ skuOrder }) => skuOrder);
  const last = lines.at(-1);
  const times = parseJson<FinalPaymentTimes>(
    order.preSalePromotion?.behaviorParams?.skuWithPresaleTimeInfo,
    {},
  );
  return {
    itemId: last?.itemId ?? '',
    name: last?.itemName,
    picture: last?.skuImage,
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
