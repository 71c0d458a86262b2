/*
 * Quotes promotions and prices for a selection that the buyer is still changing. Each route turns
 * its request into a checkout of one line, one shop or several shops, and runs it through
 * priceCheckout with chooseSelectedOnly. The /fee routes return the price with the chosen
 * promotion next to the price without it; the other two list promotions. The handlers keep nothing
 * between calls, so each request has to carry the full selection.
 */
import type { PromotionPrice } from 'app/domain/checkout';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { OFFICIAL_SHOP_ID } from '../domain/catalog/catalog';
import {
  chooseSelectedOnly,
  type PricedCheckout,
  type PromotionChoice,
  priceCheckout,
} from '../domain/checkout/priceCheckout';
import { getPaidFee } from '../domain/orders/amounts';
import { integer, oneOf, optional, parseFields } from '../parseFields';
import {
  getPurchaseContext,
  promotionChoice,
  SUBMITTED_LINES,
  SUBMITTED_SHOPS,
  toCheckoutLines,
  toCheckoutShops,
} from './checkoutFields';

/**
 * Available promotions and prices while the buyer changes the selection for a line, for a shop or for the whole order.
 */
export function pricingRoutes(app: FastifyInstance) {
  const linesOfAll = ({ shops }: PricedCheckout) => shops.flatMap(({ lines }) => lines);
  // Sums over the lines of all shops; a checkout without lines costs 0.
  const costOf = (price: PricedCheckout) =>
    linesOfAll(price).reduce((sum, line) => sum + getPaidFee(line), 0);

  app.get('/api/promotion/sku/fee', (request): PromotionPrice => {
    const query = parseFields(request.query, {
      skuId: integer,
      quantity: integer,
      promotionId: promotionChoice,
    });
    const line = { ...query, promotionId: query.promotionId ?? null, services: [] };
    // Prices the item as a checkout with a single line, once with the chosen promotion and once
    // with null. If the request names no promotion, both runs get null and fee equals originFee.
    const price = (promotionId: PromotionChoice) =>
      costOf(
        priceCheckout(
          getPurchaseContext(request, undefined),
          { shops: [{ shopId: OFFICIAL_SHOP_ID, lines: [{ ...line, promotionId }] }] },
          chooseSelectedOnly,
        ),
      );
    return { fee: price(line.promotionId), originFee: price(null) };
  });

  const shopPrice = (request: FastifyRequest) => {
    const { receiverInfoId, shopId, promotionId, skuOrderInfos } = parseFields(request.body, {
      channel: integer,
      payType: oneOf(1),
      promotionId: promotionChoice,
      receiverInfoId: optional(integer),
      shopId: integer,
      skuOrderInfos: SUBMITTED_LINES,
      quorvelSkuOrderInfos: SUBMITTED_LINES,
    });
    const shop = {
      shopId,
      promotionId: promotionId ?? null,
      lines: toCheckoutLines(app.state.catalog, skuOrderInfos),
    };
    // One shop goes in, so the first priced shop is the answer to it.
    return priceCheckout(getPurchaseContext(request, receiverInfoId), { shops: [shop] }, chooseSelectedOnly)
      .shops[0];
  };

  app.post('/api/promotion/shop', (request) =>
    shopPrice(request).discounts.map(({ promotion }) => promotion),
  );

  app.post('/api/promotion/shop/fee', (request): PromotionPrice => {
    const { lines, discount } = shopPrice(request);
    const fee = lines.reduce((sum, line) => sum + getPaidFee(line), 0);
    // Adds back only the cut of the shop's discount: a fee of 9000 with a cut of 1000 gives 10000.
    // Without a discount both values are equal.
    return { fee, originFee: fee + (discount?.cut ?? 0) };
  });

  const platformPrice = (request: FastifyRequest) => {
    const { receiverInfoId, promotionId, quorvelSubmittedSkusByShops } = parseFields(request.body, {
      channel: integer,
      payType: oneOf(1),
      promotionId: promotionChoice,
      receiverInfoId: optional(integer),
      shopId: optional(integer),
      quorvelSubmittedSkusByShops: SUBMITTED_SHOPS,
    });
    // A missing promotionId becomes null, the same value that stands for no promotion in the price
    // of a single item.
    const wanted = {
      promotionId: promotionId ?? null,
      shops: toCheckoutShops(app.state.catalog, quorvelSubmittedSkusByShops),
    };
    return priceCheckout(getPurchaseContext(request, receiverInfoId), wanted, chooseSelectedOnly);
  };

  app.post('/api/quorvel/promotion/global', (request) =>
    platformPrice(request)
      .discounts.map(({ promotion }) => promotion)
      .filter(({ type }) => type === PromotionType.platform),
  );

  app.post('/api/quorvel/promotion/global/fee', (request): PromotionPrice => {
    const price = platformPrice(request);
    const fee = costOf(price);
    // Only the cut of the discount on the whole order is undone; whatever else lowered the fee
    // stays in both values.
    return { fee, originFee: fee + (price.discount?.cut ?? 0) };
  });
}
