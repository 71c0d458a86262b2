/*
 * Builds the objects that describe an order to the app, from a single line up to the full detail
 * page. `toOrderDetail` derives the status once and hands it down to the order, its operations and
 * the parcel groups, so these parts agree and the status isn't derived again for each line.
 * Quantities, prices and discounts come from the order, while names, images and attributes are
 * looked up in the catalog at each call.
 */
import type {
  ItemKind,
  OrderPayment,
  ShopOrder,
  ShopOrderDetail,
  SkuOrder,
  SkuOrderAndOperations,
} from 'app/domain/order';
import { OrderStatus } from 'app/domain/order';
import type { BackendState } from '../../state';
import { getAfterSaleStage } from '../afterSales/afterSaleStage';
import { findSku, OFFICIAL_SHOP_ID } from '../catalog/catalog';
import { TEST_ITEMS } from '../catalog/testItems';
import { hasCommission } from '../commissions/rates';
import { getAfterSales, getParcels, getPayments } from '../ledger';
import { findShop } from '../shops/shops';
import { getFee, getOrderAmounts, getOriginFee, getPaidFee } from './amounts';
import { findReview, isReviewed } from './findReview';
import { getInvoices } from './invoices';
import type { Order, OrderLine } from './order';
import { getOrderStatus, type OrderStatusInfo } from './orderStatus';
import { getLineOperations, getOrderOperations } from './permissions';
import { getItemKind } from './progress';

const getLineKind = ({ catalog }: BackendState, { skuId }: OrderLine): ItemKind | undefined =>
  getItemKind(findSku(catalog, skuId).goods);

/**
 * Both conditions are needed: services have a parent line too, and an item of type 3 without a
 * parent line is an ordinary purchase.
 */
const isGift = (state: BackendState, { skuId, parentLineId }: OrderLine) =>
  Boolean(parentLineId) && findSku(state.catalog, skuId).goods.item.type === 3;

/**
 * Callers that already have the order's status should pass it. Otherwise it is derived from the
 * whole order, even for one line.
 */
export function toSkuOrder(
  state: BackendState,
  order: Order,
  line: OrderLine,
  status: OrderStatusInfo = getOrderStatus(state, order),
): SkuOrder {
  const { goods, sku } = findSku(state.catalog, line.skuId);
  // Only the first gift is found, so an item with two gifts reports the SKU of the one that comes
  // first in `lines`.
  const gift = order.lines.find((one) => one.parentLineId === line.id && isGift(state, one));
  // The flags in `extra` are strings, and undefined where they don't apply. `isInstall` is 'true'
  // or 'false' for items, but undefined for gifts and services. `sign` can only be 2 outside the
  // official shop, for lines that the seller delivers or items with a commission.
  return {
    id: line.id,
    itemId: goods.item.id,
    itemName: goods.item.name,
    skuId: sku.id,
    skuImage: sku.image,
    skuAttrs: sku.attrs.map(({ attrKey, attrVal }) => ({ attrKey, attrVal, attrValue: attrVal })),
    skuAttributes: JSON.stringify(sku.attrs),
    skuAttr: sku.attrs.map(({ attrVal }) => attrVal),
    originFee: getOriginFee(line),
    fee: getFee(line),
    paidFee: getPaidFee(line),
    depositFee: line.deposit ?? 0,
    quantity: line.quantity,
    status: status.lines.get(line.id)?.status ?? status.status,
    commented: isReviewed(state, line),
    shopId: order.shopId,
    shopName: findShop(order.shopId).name,
    source: line.isShippedByStore ? 2 : 1,
    sign: order.shopId !== OFFICIAL_SHOP_ID && (line.isShippedByStore || hasCommission(goods)) ? 2 : 1,
    extra: {
      itemType: getLineKind(state, line),
      isInstall: line.parentLineId ? undefined : String(Boolean(line.isInstall)),
      isGift: isGift(state, line) ? 'true' : undefined,
      giftSkuId: gift && String(gift.skuId),
      commentRefundFee: goods.item.id === TEST_ITEMS.reviewCashBack ? '2000' : undefined,
      outFrom: order.externalOrder ? 'OCP' : undefined,
    },
  };
}

/** When anything about the order last changed, including payments, parcels and refund requests. */
const getUpdatedAt = (state: BackendState, { id, placedAt: at, timestamps }: Order) =>
  Math.max(
    at,
    ...Object.values(timestamps),
    ...getPayments(state.ledger, id).map(({ confirmedAt = 0 }) => confirmedAt),
    ...getParcels(state.ledger, id).map((parcel) => parcel.sentAt),
    ...getAfterSales(state.ledger, id).flatMap((request) => [
      request.requestedAt,
      ...Object.values(request.times),
    ]),
  );

/**
 * The order needs at least one line, because the first one determines the item type of the whole
 * order.
 */
export function toShopOrder(
  state: BackendState,
  order: Order,
  status = getOrderStatus(state, order),
): ShopOrder {
  const { id, shopId, placedAt: at, note, lines, timestamps, isInPartnerShop } = order;
  const { progress, baseStatus } = status;
  const amounts = getOrderAmounts(order);
  // Picks the first invoice with a tracking number. Invoices that weren't mailed have none and are
  // passed over.
  const mailed = state.ledger.invoices.find(({ orderId, number }) => orderId === id && number);
  // `autoConfirmAt` is still set after the receipt, so the base status has to be checked too.
  // While a part of the order is unsent, `autoConfirmAt` is undefined and no date is shown.
  const isOnItsWay = baseStatus === OrderStatus.sent && progress.autoConfirmAt;
  // `hasRefund` stays true after a request was rejected or refunded; only withdrawn requests don't
  // count. The search button appears for unpaid orders that have a payment without confirmation.
  return {
    id,
    shopId,
    shopName: findShop(shopId).name,
    status: status.status,
    type: shopId === OFFICIAL_SHOP_ID ? 1 : 2,
    orderType: isInPartnerShop ? 2 : 1,
    fee: amounts.fee,
    originFee: amounts.originFee,
    discount: amounts.shop,
    shipFee: 0,
    integral: amounts.points,
    diffFee: amounts.change,
    depositFee: amounts.depositFee,
    hasRefund: getAfterSales(state.ledger, id).some((request) => getAfterSaleStage(request) !== 'withdrawn'),
    buyerNote: note,
    createdAt: at,
    updatedAt: getUpdatedAt(state, order),
    extra: {
      itemType: getLineKind(state, lines[0]),
      shipmentAutoConfirmAt: isOnItsWay ? String(progress.autoConfirmAt) : undefined,
      buyerDelayInfo: timestamps.extended ? JSON.stringify({ delayedAt: timestamps.extended }) : undefined,
      shipmentCorpCode: mailed?.carrier,
      shipmentSerialNo: mailed?.number,
      showSearchButton:
        baseStatus === OrderStatus.unpaid &&
        getPayments(state.ledger, id).some(({ confirmedAt }) => !confirmedAt)
          ? 'true'
          : undefined,
    },
  };
}

function toSkuOrderAndOperations(
  state: BackendState,
  order: Order,
  line: OrderLine,
  status: OrderStatusInfo,
): SkuOrderAndOperations {
  // The base status is used so that a rejected refund request doesn't prevent a first review. It
  // is `received` even for reviewed lines, which is why `isReviewed` is checked as well.
  const previous = status.lines.get(line.id)?.baseStatus;
  // Takes the installation of the first parcel that contains pieces of this line. A missing or
  // zero quantity doesn't match.
  const appointment = getParcels(state.ledger, order.id).find(
    ({ quantities }) => quantities[line.id],
  )?.installation;
  return {
    skuOrder: toSkuOrder(state, order, line, status),
    skuOrderOperations: getLineOperations(state, order, line, status),
    sku: findSku(state.catalog, line.skuId).sku,
    canFirstComment: previous === OrderStatus.received && !line.parentLineId && !isReviewed(state, line),
    ...(appointment && line.isInstall && { quorvelWorkOrder: appointment }),
  };
}

/**
 * Groups the lines by parcel. Lines in several parcels are listed only under the first one. Gifts and services follow
 * their item.
 */
function groupByParcel(state: BackendState, order: Order, status: OrderStatusInfo) {
  const parcels = getParcels(state.ledger, order.id);
  // Gifts and services are left out here and added after their item below. Otherwise they would be
  // listed twice.
  const goods = order.lines.filter(({ parentLineId }) => !parentLineId);
  const parcelOf = ({ id }: OrderLine) => parcels.find(({ quantities }) => quantities[id]);
  return [...parcels, undefined].flatMap((parcel) => {
    const travelling = goods
      .filter((line) => parcelOf(line) === parcel)
      .flatMap((line) => [line, ...order.lines.filter(({ parentLineId }) => parentLineId === line.id)]);
    if (!travelling.length) return [];
    return {
      skuOrderAndOperations: travelling.map((line) => toSkuOrderAndOperations(state, order, line, status)),
      ...(parcel && { shipment: { id: parcel.id } }),
    };
  });
}

/**
 * Payments that the server hasn't confirmed yet are left out, so each record can have the fixed
 * status 1.
 */
const toPaymentRecords = (state: BackendState, { id }: Order): OrderPayment[] =>
  getPayments(state.ledger, id)
    .filter(({ confirmedAt }) => confirmedAt)
    .map(({ stage, channel, paidAt }) => ({ status: 1, stage, channel, paidAt }));

/**
 * Without invoice details in the order the list is empty, even if the ledger has an invoice for
 * it. With details but nothing issued yet, there is one entry whose `quorvelInvoices` is empty.
 */
const toInvoices = (state: BackendState, order: Order) => {
  const { invoice } = order;
  if (!invoice) return [];
  const detail = { ...invoice.detail, type: String(invoice.detail.type) };
  return [{ invoice: { ...invoice, detail }, quorvelInvoices: getInvoices(state, order) }];
};

/** The presale promotion with the payment dates that applied when the order was placed. */
function toPresalePromotion({ campaigns }: BackendState, { presale }: Order) {
  // The empty object covers orders without a presale and promotions that are no longer among the
  // campaigns. Both lead to undefined below.
  const { promotion } = campaigns.find((one) => one.promotion.id === presale?.promotionId) ?? {};
  if (!promotion || !presale) return undefined;
  const { finalPaymentStartAt, finalPaymentEndAt } = presale;
  const skuWithPresaleTimeInfo = JSON.stringify({ finalPaymentStartAt, finalPaymentEndAt });
  // Copies both levels, because the promotion belongs to the shared state and the dates apply to
  // this order only.
  return { ...promotion, behaviorParams: { ...promotion.behaviorParams, skuWithPresaleTimeInfo } };
}

export function toOrderDetail(state: BackendState, order: Order): ShopOrderDetail {
  const status = getOrderStatus(state, order);
  const { progress, baseStatus } = status;
  const { presale, timestamps } = order;
  const amounts = getOrderAmounts(order);
  // Removes the fields that belong to the buyer's address book, so that they aren't sent with the
  // receiver.
  const { personId, isDefault, updatedAt: changedAt, ...receiverInfo } = order.receiver;
  const payments = toPaymentRecords(state, order);
  // A payment that still waits for its confirmation doesn't count as unpaid here. The buyer is
  // then neither asked to pay again nor shown a cancellation time.
  const isUnpaid = baseStatus === OrderStatus.unpaid && !progress.isPaymentUnconfirmed;
  // Lines without a review add nothing to the list. It may be empty, so its maximum is only taken
  // below once the order's status is `reviewed`.
  const reviews = order.lines.flatMap((line) => findReview(state, line)?.comment.createdAt ?? []);
  // Presales list all confirmed payments, other orders only the first. Between a confirmed deposit
  // and `finalPaymentStartAt`, both `isDepositPay` and `isFinalPay` are false, because nothing can
  // be paid then. `autoCancelTime` is 30 minutes after placing the order, or the end of the final
  // payment once a presale's deposit has been paid.
  return {
    shopOrder: toShopOrder(state, order, status),
    shopOrderOperations: getOrderOperations(state, order, status),
    quorvelSkuOrderAndOperationReforms: groupByParcel(state, order, status),
    orderReceiverInfos: [{ receiverInfo }],
    ...(presale ? { payments } : { payment: payments[0] }),
    invoices: toInvoices(state, order),
    isPresale: Boolean(presale),
    isDepositPay: Boolean(presale && isUnpaid && !progress.depositPaidAt),
    isFinalPay: Boolean(
      presale && isUnpaid && progress.depositPaidAt && state.now() >= presale.finalPaymentStartAt,
    ),
    preSalePromotion: toPresalePromotion(state, order),
    dispatchedGlobalDiscount: amounts.platform,
    globalPromotionId: order.platformPromotionId,
    totalDiscountOfSkuOrders: amounts.item,
    autoCancelTime: isUnpaid ? progress.payBy : undefined,
    shipAt: getParcels(state.ledger, order.id)[0]?.sentAt,
    confirmAt: timestamps.confirmed ?? progress.receivedAt,
    commentAt: status.status === OrderStatus.reviewed ? Math.max(...reviews) : undefined,
    shopPhoneNumber: findShop(order.shopId).servicePhone,
  };
}
