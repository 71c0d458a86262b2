/*
 * Builds the order records that the app shows from the stored order and what the book holds about
 * it: payments, parcels, after-sales requests and invoices. The standing of an order is worked out
 * once and handed down, so that the order, its lines and the operations offered rest on the same
 * state. orderRecordOf puts the full detail together; shopOrderOf and skuOrderOf also work alone
 * and then find the standing themselves. Nothing is written back to the order or the book.
 */
import type {
  ItemKind,
  OrderPayment,
  ShopOrder,
  ShopOrderDetail,
  SkuOrder,
  SkuOrderAndOperations,
} from 'app/records/order';
import { OrderStatus } from 'app/records/order';
import type { MallState } from '../../state';
import { CASES } from '../cases';
import { OWN_SHOP, skuById } from '../catalogue';
import { isSigned } from '../rates';
import { shopById } from '../shops';
import { amountsOf, feeOf, originFeeOf, paidFeeOf } from './amounts';
import { afterSalesOf, parcelsOf, paymentsOf } from './book';
import { invoicesOf } from './invoices';
import type { Line, Order } from './order';
import { type OrderStanding, standingOf } from './orderStatus';
import { itemKindOf } from './progress';
import { stageOf } from './request';
import { isReviewed, reviewOf } from './reviewed';
import { lineOperationsOf, operationsOf } from './rights';

const kindOf = ({ catalogue }: MallState, { skuId }: Line): ItemKind | undefined =>
  itemKindOf(skuById(catalogue, skuId).goods);

/**
 * Belonging to another line isn't enough, since other additions do that too; the item has to be of
 * type 3 as well.
 */
const isGift = (state: MallState, { skuId, belongsTo }: Line) =>
  Boolean(belongsTo) && skuById(state.catalogue, skuId).goods.item.type === 3;

/**
 * A line can have a status of its own in the standing; if it has none, it shows the order's.
 */
export function skuOrderOf(
  state: MallState,
  order: Order,
  line: Line,
  standing: OrderStanding = standingOf(state, order),
): SkuOrder {
  const { goods, sku } = skuById(state.catalogue, line.skuId);
  // Only the first gift of a line is found, and it is named by its SKU in the line's extra.
  const gift = order.lines.find((one) => one.belongsTo === line.id && isGift(state, one));
  return {
    id: line.id,
    itemId: goods.item.id,
    itemName: goods.item.name,
    skuId: sku.id,
    skuImage: sku.image,
    skuAttrs: sku.attrs.map(({ attrKey, attrVal }) => ({ attrKey, attrVal, attrValue: attrVal })),
    skuAttributes: JSON.stringify(sku.attrs),
    skuAttr: sku.attrs.map(({ attrVal }) => attrVal),
    originFee: originFeeOf(line),
    fee: feeOf(line),
    paidFee: paidFeeOf(line),
    depositFee: line.deposit ?? 0,
    quantity: line.quantity,
    status: standing.lines.get(line.id)?.status ?? standing.status,
    commented: isReviewed(state, line),
    shopId: order.shopId,
    shopName: shopById(order.shopId).name,
    source: line.isByStore ? 2 : 1,
    sign: order.shopId !== OWN_SHOP && (line.isByStore || isSigned(goods)) ? 2 : 1,
    extra: {
      itemType: kindOf(state, line),
      isInstall: line.belongsTo ? undefined : String(Boolean(line.isInstall)),
      isGift: isGift(state, line) ? 'true' : undefined,
      giftSkuId: gift && String(gift.skuId),
      commentRefundFee: goods.item.id === CASES.reviewCashBack ? '2000' : undefined,
      outFrom: order.elsewhere ? 'OCP' : undefined,
    },
  };
}

/** What was last heard of an order, whoever did it. */
const updatedAt = (state: MallState, { id, at, done }: Order) =>
  Math.max(
    at,
    ...Object.values(done),
    ...paymentsOf(state.book, id).map(({ heardAt = 0 }) => heardAt),
    ...parcelsOf(state.book, id).map((parcel) => parcel.at),
    ...afterSalesOf(state.book, id).flatMap((request) => [request.at, ...Object.values(request.times)]),
  );

export function shopOrderOf(state: MallState, order: Order, standing = standingOf(state, order)): ShopOrder {
  const { id, shopId, at, note, lines, done, isInPartnerShop } = order;
  const { progress, former } = standing;
  const amounts = amountsOf(order);
  // An invoice with a number is one that was mailed; its carrier and number become the shipment
  // fields below. If there are several, the first in the book counts.
  const mailed = state.book.invoices.find(({ orderId, number }) => orderId === id && number);
  // Holds the time itself rather than a plain yes. It is the same time from which putOffReceipt
  // counts its three days back, so a change in how it is derived affects both.
  const isOnItsWay = former === OrderStatus.sent && progress.receivedBy;
  // Flags in `extra` are texts or missing, never booleans. The search button needs an unpaid order
  // with at least one payment that hasn't been heard of yet; a withdrawn request alone doesn't set
  // hasRefund.
  return {
    id,
    shopId,
    shopName: shopById(shopId).name,
    status: standing.status,
    type: shopId === OWN_SHOP ? 1 : 2,
    orderType: isInPartnerShop ? 2 : 1,
    fee: amounts.fee,
    originFee: amounts.originFee,
    discount: amounts.shop,
    shipFee: 0,
    integral: amounts.points,
    diffFee: amounts.change,
    depositFee: amounts.depositFee,
    hasRefund: afterSalesOf(state.book, id).some((request) => stageOf(request) !== 'withdrawn'),
    buyerNote: note,
    createdAt: at,
    updatedAt: updatedAt(state, order),
    extra: {
      itemType: kindOf(state, lines[0]),
      shipmentAutoConfirmAt: isOnItsWay ? String(progress.receivedBy) : undefined,
      buyerDelayInfo: done.extended ? JSON.stringify({ delayedAt: done.extended }) : undefined,
      shipmentCorpCode: mailed?.carrier,
      shipmentSerialNo: mailed?.number,
      showSearchButton:
        former === OrderStatus.unpaid && paymentsOf(state.book, id).some(({ heardAt }) => !heardAt)
          ? 'true'
          : undefined,
    },
  };
}

function entryOf(state: MallState, order: Order, line: Line, standing: OrderStanding): SkuOrderAndOperations {
  // A line without a standing of its own has no former status here, so it can't be given a first
  // comment.
  const former = standing.lines.get(line.id)?.former;
  // If a line is spread over several parcels, the first that holds pieces of it decides; the
  // appointment is passed on only for a line with installation.
  const appointment = parcelsOf(state.book, order.id).find(({ pieces }) => pieces[line.id])?.installation;
  return {
    skuOrder: skuOrderOf(state, order, line, standing),
    skuOrderOperations: lineOperationsOf(state, order, line, standing),
    sku: skuById(state.catalogue, line.skuId).sku,
    canFirstComment: former === OrderStatus.received && !line.belongsTo && !isReviewed(state, line),
    ...(appointment && line.isInstall && { quorvelWorkOrder: appointment }),
  };
}

/** Each line once, under its first parcel; what belongs to goods stands right after them. */
function groupsOf(state: MallState, order: Order, standing: OrderStanding) {
  const parcels = parcelsOf(state.book, order.id);
  const goods = order.lines.filter(({ belongsTo }) => !belongsTo);
  // Finds the first parcel only, which is what keeps a line of several pieces from appearing once
  // per parcel.
  const parcelOf = ({ id }: Line) => parcels.find(({ pieces }) => pieces[id]);
  // The undefined at the end stands for goods without a parcel: parcelOf gives undefined for them
  // as well, so they form a last group without a shipment.
  return [...parcels, undefined].flatMap((parcel) => {
    // Additions follow their goods whatever parcel holds them, as only the goods' own parcel is
    // compared. The comparison is by identity, so both sides must come from the same `parcels`
    // list.
    const travelling = goods
      .filter((line) => parcelOf(line) === parcel)
      .flatMap((line) => [line, ...order.lines.filter(({ belongsTo }) => belongsTo === line.id)]);
    if (!travelling.length) return [];
    return {
      skuOrderAndOperations: travelling.map((line) => entryOf(state, order, line, standing)),
      ...(parcel && { shipment: { id: parcel.id } }),
    };
  });
}

/**
 * Payments that haven't been heard of are left out, so an order can have one under way and still
 * show none.
 */
const paymentRecordsOf = (state: MallState, { id }: Order): OrderPayment[] =>
  paymentsOf(state.book, id)
    .filter(({ heardAt }) => heardAt)
    .map(({ stage, channel, paidAt }) => ({ status: 1, stage, channel, paidAt }));

const invoiceOf = (state: MallState, order: Order) => {
  const { invoice } = order;
  if (!invoice) return [];
  // The type goes out as text, while the order keeps a number; the copy leaves the stored invoice
  // as it is.
  const detail = { ...invoice.detail, type: String(invoice.detail.type) };
  return [{ invoice: { ...invoice, detail }, quorvelInvoices: invoicesOf(state, order) }];
};

/** The promotion with the times that were agreed when the order was placed. */
function presalePromotionOf({ campaigns }: MallState, { presale }: Order) {
  const { promotion } = campaigns.find((one) => one.promotion.id === presale?.promotionId) ?? {};
  if (!promotion || !presale) return undefined;
  const { finalPaymentStartAt, finalPaymentEndAt } = presale;
  // Spread last over the campaign's parameters, so the order's own times win even if the campaign
  // has been changed since. If the campaign is no longer there, no promotion is shown.
  const skuWithPresaleTimeInfo = JSON.stringify({ finalPaymentStartAt, finalPaymentEndAt });
  return { ...promotion, behaviorParams: { ...promotion.behaviorParams, skuWithPresaleTimeInfo } };
}

export function orderRecordOf(state: MallState, order: Order): ShopOrderDetail {
  const standing = standingOf(state, order);
  const { progress, former } = standing;
  const { presale, done } = order;
  const amounts = amountsOf(order);
  // Takes the fields of the address book out, so that only the rest goes into receiverInfo. The
  // name changedAt keeps the function updatedAt from being hidden.
  const { personId, isDefault, updatedAt: changedAt, ...receiverInfo } = order.receiver;
  const payments = paymentRecordsOf(state, order);
  // As long as isUnheard is set, the order isn't offered for payment: both presale flags below
  // stay false and there is no autoCancelTime.
  const isUnpaid = former === OrderStatus.unpaid && !progress.isUnheard;
  // Lines without a review add an empty list and vanish, so the latest of these times can serve as
  // commentAt.
  const reviews = order.lines.flatMap((line) => reviewOf(state, line)?.comment.createdAt ?? []);
  // The two payment flags exclude each other: before the deposit is paid only isDepositPay can be
  // true, afterwards only isFinalPay. Between the deposit and finalPaymentStartAt both are false,
  // though the order is still unpaid. A presale lists its payments, while another order shows only
  // the first.
  return {
    shopOrder: shopOrderOf(state, order, standing),
    shopOrderOperations: operationsOf(state, order, standing),
    quorvelSkuOrderAndOperationReforms: groupsOf(state, order, standing),
    orderReceiverInfos: [{ receiverInfo }],
    ...(presale ? { payments } : { payment: payments[0] }),
    invoices: invoiceOf(state, order),
    isPresale: Boolean(presale),
    isDepositPay: Boolean(presale && isUnpaid && !progress.depositPaidAt),
    isFinalPay: Boolean(
      presale && isUnpaid && progress.depositPaidAt && state.now() >= presale.finalPaymentStartAt,
    ),
    preSalePromotion: presalePromotionOf(state, order),
    dispatchedGlobalDiscount: amounts.platform,
    globalPromotionId: order.platformPromotionId,
    totalDiscountOfSkuOrders: amounts.item,
    autoCancelTime: isUnpaid ? progress.payBy : undefined,
    shipAt: parcelsOf(state.book, order.id)[0]?.at,
    confirmAt: done.confirmed ?? progress.receivedAt,
    commentAt: standing.status === OrderStatus.reviewed ? Math.max(...reviews) : undefined,
    shopPhoneNumber: shopById(order.shopId).servicePhone,
  };
}
