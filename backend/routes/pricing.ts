import type { PromotionPrice } from 'app/records/checkout';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, oneOf, optional } from '../fields';
import { OWN_SHOP } from '../records/catalogue';
import { paidFeeOf } from '../records/ledger/amounts';
import { type Choice, exactly, type Priced, priced } from '../records/ledger/price';
import { buyingTo, choice, SUBMITTED, SUBMITTED_SHOPS, wantedLines, wantedShops } from './submitted';

/** Promotions and prices while somebody changes their choice, level by level. */
export function pricingCalls(app: FastifyInstance) {
  const linesOfAll = ({ shops }: Priced) => shops.flatMap(({ lines }) => lines);
  const costOf = (price: Priced) => linesOfAll(price).reduce((sum, line) => sum + paidFeeOf(line), 0);

  app.get('/api/promotion/sku/fee', (request): PromotionPrice => {
    const asked = fields(request.query, { skuId: integer, quantity: integer, promotionId: choice });
    const line = { ...asked, promotionId: asked.promotionId ?? null, services: [] };
    const price = (promotionId: Choice) =>
      costOf(
        priced(
          buyingTo(request, undefined),
          { shops: [{ shopId: OWN_SHOP, lines: [{ ...line, promotionId }] }] },
          exactly,
        ),
      );
    return { fee: price(line.promotionId), originFee: price(null) };
  });

  const shopPrice = (request: FastifyRequest) => {
    const { receiverInfoId, shopId, promotionId, skuOrderInfos } = fields(request.body, {
      channel: integer,
      payType: oneOf(1),
      promotionId: choice,
      receiverInfoId: optional(integer),
      shopId: integer,
      skuOrderInfos: SUBMITTED,
      quorvelSkuOrderInfos: SUBMITTED,
    });
    const shop = {
      shopId,
      promotionId: promotionId ?? null,
      lines: wantedLines(app.state.catalogue, skuOrderInfos),
    };
    return priced(buyingTo(request, receiverInfoId), { shops: [shop] }, exactly).shops[0];
  };

  app.post('/api/promotion/shop', (request) =>
    shopPrice(request).discounts.map(({ promotion }) => promotion),
  );

  app.post('/api/promotion/shop/fee', (request): PromotionPrice => {
    const { lines, discount } = shopPrice(request);
    const fee = lines.reduce((sum, line) => sum + paidFeeOf(line), 0);
    return { fee, originFee: fee + (discount?.cut ?? 0) };
  });

  const platformPrice = (request: FastifyRequest) => {
    const { receiverInfoId, promotionId, quorvelSubmittedSkusByShops } = fields(request.body, {
      channel: integer,
      payType: oneOf(1),
      promotionId: choice,
      receiverInfoId: optional(integer),
      shopId: optional(integer),
      quorvelSubmittedSkusByShops: SUBMITTED_SHOPS,
    });
    const wanted = {
      promotionId: promotionId ?? null,
      shops: wantedShops(app.state.catalogue, quorvelSubmittedSkusByShops),
    };
    return priced(buyingTo(request, receiverInfoId), wanted, exactly);
  };

  app.post('/api/quorvel/promotion/global', (request) =>
    platformPrice(request)
      .discounts.map(({ promotion }) => promotion)
      .filter(({ type }) => type === PromotionType.platform),
  );

  app.post('/api/quorvel/promotion/global/fee', (request): PromotionPrice => {
    const price = platformPrice(request);
    const fee = costOf(price);
    return { fee, originFee: fee + (price.discount?.cut ?? 0) };
  });
}
