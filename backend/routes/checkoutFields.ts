import type { FastifyRequest } from 'fastify';
import { findAddress } from '../domain/accounts/addresses';
import { type Catalog, findSku } from '../domain/catalog/catalog';
import type { CheckoutLine, PromotionChoice } from '../domain/checkout/priceCheckout';
import type { PurchaseContext } from '../domain/checkout/purchaseContext';
import { getDeliveryRegion } from '../domain/regions';
import { anything, type FieldParser, integer, listOf, objectOf, oneOf, optional, text } from '../parseFields';
import { requireUser } from '../session';

/**
 * The ID of a promotion. Null, 0, -1 and an empty string mean that the buyer wants none. If the field is missing, the
 * buyer hasn't decided yet.
 */
export const promotionChoice: FieldParser<PromotionChoice> = (value, name) =>
  value === undefined
    ? undefined
    : value === null || value === ''
      ? null
      : Math.max(0, integer(value, name)) || null;

const SERVICES = optional(listOf(objectOf({ valueAddSkuId: integer, valueAddQuantity: integer })));

export const LINES_TO_BUY = listOf(
  objectOf({
    skuId: integer,
    quantity: integer,
    promotionId: promotionChoice,
    valueAddRelations: SERVICES,
    shopPromotionId: optional(integer),
  }),
);

export const SUBMITTED_LINES = listOf(
  objectOf({
    skuId: integer,
    fee: integer,
    sku: anything,
    quantity: integer,
    promotionId: promotionChoice,
    valueAddRelations: SERVICES,
    giftPromotionId: optional(integer),
    extra: objectOf({
      isInstall: oneOf('true', 'false'),
      maxPoint: integer,
      giftSkuId: optional(integer),
      preSaleNotifyMobile: optional(text),
    }),
  }),
);

export const SUBMITTED_SHOPS = listOf(
  objectOf({
    shopId: integer,
    promotionId: promotionChoice,
    shipmentPromotionId: anything,
    quorvelSubmittedSkus: SUBMITTED_LINES,
    buyerNote: optional(text),
    invoiceId: optional(integer),
    exchangeRate: anything,
    userAllPoint: optional(integer),
    maxPoint: optional(integer),
    usePoint: optional(integer),
    integral: anything,
  }),
);

type SubmittedLine = ReturnType<typeof SUBMITTED_LINES>[number];
type SubmittedShop = ReturnType<typeof SUBMITTED_SHOPS>[number];
/** Leaves out services with the quantity 0. The app sends them too, although the buyer hasn't selected them. */
export const getSelectedServiceIds = (relations: ReturnType<typeof SERVICES> = []) =>
  relations.filter(({ valueAddQuantity }) => valueAddQuantity > 0).map(({ valueAddSkuId }) => valueAddSkuId);

/** The buyer and the region that the order goes to. Without an address, it is the default region. */
export const getPurchaseContext = (
  request: FastifyRequest,
  receiverInfoId: number | undefined,
): PurchaseContext => {
  const { state } = request.server;
  const buyer = requireUser(request);
  const address = receiverInfoId && findAddress(state.addresses, buyer.id, receiverInfoId);
  return { state, buyer, region: getDeliveryRegion(address ? address.regionId : undefined) };
};

/**
 * Converts submitted lines for `priceCheckout`. Skips the lines for services, because each item's line lists its
 * services too.
 */
export const toCheckoutLines = (catalog: Catalog, submitted: SubmittedLine[]): CheckoutLine[] =>
  submitted
    .filter(({ skuId }) => findSku(catalog, skuId).goods.item.type !== 6)
    .map(({ skuId, quantity, promotionId, valueAddRelations }) => ({
      skuId,
      quantity,
      promotionId: promotionId ?? null,
      services: getSelectedServiceIds(valueAddRelations),
    }));

export const toCheckoutShops = (catalog: Catalog, shops: SubmittedShop[]) =>
  shops.map(({ shopId, promotionId, quorvelSubmittedSkus }) => ({
    shopId,
    promotionId: promotionId ?? null,
    lines: toCheckoutLines(catalog, quorvelSubmittedSkus),
  }));
