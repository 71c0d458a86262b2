/*
 * Reads the lines and shops that a client submits and turns them into the shape that pricing works
 * with. The readers check the raw body, wantedShops and wantedLines then keep only what describes
 * the purchase, and buyingTo supplies the buyer, state and region. Amounts sent by the client,
 * such as `fee`, are parsed but not passed on.
 */
import type { FastifyRequest } from 'fastify';
import { anything, integer, listOf, oneOf, optional, type Reader, record, text } from '../fields';
import { addressById } from '../records/addresses';
import { type Catalogue, skuById } from '../records/catalogue';
import type { Buying } from '../records/ledger/buying';
import type { Choice, WantedLine } from '../records/ledger/price';
import { deliveryRegion } from '../records/regions';
import { member } from '../session';

/** An id; null, 0, -1 and the empty text are "none", and only a missing field leaves the choice open. */
export const choice: Reader<Choice> = (value, name) =>
  value === undefined
    ? undefined
    : value === null || value === ''
      ? null
      : Math.max(0, integer(value, name)) || null;

/**
 * The whole list may be missing, which getChosenServiceIds treats as no services.
 */
const SERVICES = optional(listOf(record({ valueAddSkuId: integer, valueAddQuantity: integer })));

/**
 * Here promotionId keeps three outcomes apart: a missing field stays undefined, 0 or -1 becomes
 * null, and 7 stays 7.
 */
export const LINES_TO_BUY = listOf(
  record({
    skuId: integer,
    quantity: integer,
    promotionId: choice,
    valueAddRelations: SERVICES,
    shopPromotionId: optional(integer),
  }),
);

/**
 * `isInstall` is accepted as the text 'true' or 'false', not as a boolean, so a plain truth test
 * on it would not tell the two apart.
 */
export const SUBMITTED = listOf(
  record({
    skuId: integer,
    fee: integer,
    sku: anything,
    quantity: integer,
    promotionId: choice,
    valueAddRelations: SERVICES,
    giftPromotionId: optional(integer),
    extra: record({
      isInstall: oneOf('true', 'false'),
      maxPoint: integer,
      giftSkuId: optional(integer),
      preSaleNotifyMobile: optional(text),
    }),
  }),
);

export const SUBMITTED_SHOPS = listOf(
  record({
    shopId: integer,
    promotionId: choice,
    shipmentPromotionId: anything,
    quorvelSubmittedSkus: SUBMITTED,
    buyerNote: optional(text),
    invoiceId: optional(integer),
    exchangeRate: anything,
    userAllPoint: optional(integer),
    maxPoint: optional(integer),
    usePoint: optional(integer),
    integral: anything,
  }),
);

/**
 * Derived from the readers, so a field that is added to or removed from a reader changes these
 * types as well.
 */
type Submitted = ReturnType<typeof SUBMITTED>[number];
type SubmittedShop = ReturnType<typeof SUBMITTED_SHOPS>[number];
/** SKU ids of the services that were really chosen. */
export const getChosenServiceIds = (relations: ReturnType<typeof SERVICES> = []) =>
  relations.filter(({ valueAddQuantity }) => valueAddQuantity > 0).map(({ valueAddSkuId }) => valueAddSkuId);

/** Who asks, and where it goes; without an address the mall's own region counts. */
export const buyingTo = (request: FastifyRequest, receiverInfoId: number | undefined): Buying => {
  const { state } = request.server;
  const buyer = member(request);
  // A missing id or 0 skips the lookup. The buyer's id goes into the lookup together with the
  // address id, so the address is searched for that buyer.
  const address = receiverInfoId && addressById(state.addresses, buyer.id, receiverInfoId);
  return { state, buyer, region: deliveryRegion(address ? address.regionId : undefined) };
};

/** Services stand in a submission as entries of their own, and once more with their line. */
export const wantedLines = (catalogue: Catalogue, submitted: Submitted[]): WantedLine[] =>
  submitted
    .filter(({ skuId }) => skuById(catalogue, skuId).goods.item.type !== 6)
    .map(({ skuId, quantity, promotionId, valueAddRelations }) => ({
      skuId,
      quantity,
      promotionId: promotionId ?? null,
      services: getChosenServiceIds(valueAddRelations),
    }));

/**
 * Each shop keeps its entry and position, even if its lines are all services and `lines` ends up
 * empty. A missing promotionId becomes null here, so in a submission an open choice and "none"
 * mean the same.
 */
export const wantedShops = (catalogue: Catalogue, shops: SubmittedShop[]) =>
  shops.map(({ shopId, promotionId, quorvelSubmittedSkus }) => ({
    shopId,
    promotionId: promotionId ?? null,
    lines: wantedLines(catalogue, quorvelSubmittedSkus),
  }));
