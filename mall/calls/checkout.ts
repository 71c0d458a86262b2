/*
 * Prices what a member wants to buy, from the preview over the fees shown while promotions are
 * chosen to the placed order and the final payment of a presale. Requests are read by field
 * readers, cut down to `Wanted` shops and lines, and priced for a `Buying`, which holds state,
 * buyer and region. The preview passes open choices on to `orBest`; the other calls that price
 * turn them into null and use `exactly`.
 */
import type { BuyerScore, InstallService, PromotionPrice } from 'app/records/checkout';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import {
  anything,
  fields,
  ids,
  jsonText,
  listOf,
  oneOf,
  optional,
  type Reader,
  record,
  text,
  whole,
} from '../fields';
import { addressById, addressesOf } from '../records/addresses';
import { paidFeeOf } from '../records/book/amounts';
import { orderById } from '../records/book/book';
import type { Buying } from '../records/book/buying';
import { checkOrderable, checkPledges, previewOf } from '../records/book/checkout';
import { agreeOnFinalPayment, finalDiscounts } from '../records/book/finalPayment';
import { place } from '../records/book/place';
import {
  type Choice,
  exactly,
  orBest,
  type Priced,
  priced,
  type Wanted,
  type WantedLine,
} from '../records/book/price';
import { canBeInstalled, goodsById, OWN_SHOP, skuById } from '../records/catalogue';
import { POINTS_PER_YUAN, pointsFor, pointsOf } from '../records/points';

import { deliveryRegion } from '../records/regions';
import { Refusal } from '../refusal';
import { isInPartnerShop, member, shopOf } from '../session';

/** An id; null, 0, -1 and the empty text are "none", and only a missing field leaves the choice open. */
const choice: Reader<Choice> = (value, name) =>
  value === undefined
    ? undefined
    : value === null || value === ''
      ? null
      : Math.max(0, whole(value, name)) || null;

const SERVICES = optional(listOf(record({ valueAddSkuId: whole, valueAddQuantity: whole })));

/**
 * Lines as the preview and the points call send them. A `promotionId` left out stays undefined,
 * which the preview passes on as an open choice.
 */
const LINES_TO_BUY = listOf(
  record({
    skuId: whole,
    quantity: whole,
    promotionId: choice,
    valueAddRelations: SERVICES,
    shopPromotionId: optional(whole),
  }),
);

/**
 * Lines as the shop and platform fee calls and the order itself send them. `wantedLines` takes
 * over sku, quantity, promotion and services; the `fee` sent along has no part in what `priced` is
 * given.
 */
const SUBMITTED = listOf(
  record({
    skuId: whole,
    fee: whole,
    sku: anything,
    quantity: whole,
    promotionId: choice,
    valueAddRelations: SERVICES,
    giftPromotionId: optional(whole),
    extra: record({
      isInstall: oneOf('true', 'false'),
      maxPoint: whole,
      giftSkuId: optional(whole),
      preSaleNotifyMobile: optional(text),
    }),
  }),
);

const SUBMITTED_SHOPS = listOf(
  record({
    shopId: whole,
    promotionId: choice,
    shipmentPromotionId: anything,
    quorvelSubmittedSkus: SUBMITTED,
    buyerNote: optional(text),
    invoiceId: optional(whole),
    exchangeRate: anything,
    userAllPoint: optional(whole),
    maxPoint: optional(whole),
    usePoint: optional(whole),
    integral: anything,
  }),
);

type Submitted = ReturnType<typeof SUBMITTED>[number];
type SubmittedShop = ReturnType<typeof SUBMITTED_SHOPS>[number];
/**
 * Keeps the ids of services with a quantity above 0 and drops the quantity itself: service 11 with
 * 0 and service 12 with 2 become [12]. A missing list counts as empty.
 */
const chosen = (relations: ReturnType<typeof SERVICES> = []) =>
  relations.filter(({ valueAddQuantity }) => valueAddQuantity > 0).map(({ valueAddSkuId }) => valueAddSkuId);

export function checkoutCalls(app: FastifyInstance) {
  // Gathers what pricing needs. The address is looked up under the buyer's own id; without a
  // receiver the lookup is skipped and `deliveryRegion` gets undefined.
  const buyingTo = (request: FastifyRequest, receiverInfoId: number | undefined): Buying => {
    const buyer = member(request);
    const address = receiverInfoId && addressById(app.state.addresses, buyer.id, receiverInfoId);
    return { state: app.state, buyer, region: deliveryRegion(address ? address.regionId : undefined) };
  };

  /** Services stand in a submission as entries of their own, and once more with their line. */
  const wantedLines = (submitted: Submitted[]): WantedLine[] =>
    submitted
      .filter(({ skuId }) => skuById(app.state.catalogue, skuId).goods.item.type !== 6)
      .map(({ skuId, quantity, promotionId, valueAddRelations }) => ({
        skuId,
        quantity,
        promotionId: promotionId ?? null,
        services: chosen(valueAddRelations),
      }));

  // Turns a missing promotion into null, since these shops are priced with `exactly` and a
  // submission leaves no choice open.
  const wantedShops = (shops: SubmittedShop[]) =>
    shops.map(({ shopId, promotionId, quorvelSubmittedSkus }) => ({
      shopId,
      promotionId: promotionId ?? null,
      lines: wantedLines(quorvelSubmittedSkus),
    }));

  app.get('/api/quorvel/order/preview', (request) => {
    const { data, receiverInfoId } = fields(request.query, {
      data: jsonText(LINES_TO_BUY),
      channel: whole,
      type: optional(whole),
      receiverInfoId: optional(whole),
    });
    const addresses = addressesOf(app.state.addresses, member(request).id);
    // Takes the address asked for, else the default one, else the first. An id that isn't among
    // the member's addresses falls through to the default, and a member without addresses has no
    // receiver in the preview.
    const receiver =
      addresses.find(({ id }) => id === receiverInfoId) ??
      addresses.find(({ isDefault }) => isDefault) ??
      addresses[0];
    const buying = buyingTo(request, receiver?.id);
    const lines = data.map(({ valueAddRelations, shopPromotionId, ...line }) => ({
      ...line,
      services: chosen(valueAddRelations),
      combinationId: shopPromotionId,
    }));
    // Inside a partner shop that shop sells whatever is bought; elsewhere the goods' own shop
    // does.
    const sellerOf = ({ skuId }: WantedLine) =>
      isInPartnerShop(request) ? shopOf(request) : skuById(app.state.catalogue, skuId).goods.item.shopId;
    // The set keeps the order of first appearance: lines sold by shops 5, 1 and 5 become shop 5
    // with two lines, then shop 1 with one. No promotion is named for the shops or the platform,
    // so those choices stay open for `orBest`.
    const wanted: Wanted = {
      shops: [...new Set(lines.map(sellerOf))].map((shopId) => ({
        shopId,
        lines: lines.filter((line) => sellerOf(line) === shopId),
      })),
    };
    // Works on the bare wishes, so it can run before pricing; `checkPledges` needs the finished
    // price and comes after it. Placing an order keeps the same sequence.
    checkOrderable(buying, wanted);
    const price = priced(buying, wanted, orBest);
    checkPledges(price);
    return previewOf(buying, price, receiver);
  });

  app.post('/api/quorvel/point/buyer/order', (request): BuyerScore => {
    const lines = LINES_TO_BUY(request.body, 'body');
    const score = pointsOf(app.state, member(request));
    // Points are offered on goods of the mall's own shop; lines of other shops get no entry.
    const itemsMaxScore = lines
      .map(({ skuId }) => skuById(app.state.catalogue, skuId))
      .filter(({ goods }) => goods.item.shopId === OWN_SHOP)
      .map(({ sku }) => ({ itemCode: sku.skuCode, itemMaxScore: pointsFor(sku) }));
    return { score, maxScore: score, scoreWorth: POINTS_PER_YUAN, itemsMaxScore };
  });

  const linesOfAll = ({ shops }: Priced) => shops.flatMap(({ lines }) => lines);
  const costOf = (price: Priced) => linesOfAll(price).reduce((sum, line) => sum + paidFeeOf(line), 0);

  app.get('/api/promotion/sku/fee', (request): PromotionPrice => {
    const asked = fields(request.query, { skuId: whole, quantity: whole, promotionId: choice });
    const line = { ...asked, promotionId: asked.promotionId ?? null, services: [] };
    // Prices the same single line afresh for the promotion given, as sold by the own shop and with
    // no receiver.
    const price = (promotionId: Choice) =>
      costOf(
        priced(
          buyingTo(request, undefined),
          { shops: [{ shopId: OWN_SHOP, lines: [{ ...line, promotionId }] }] },
          exactly,
        ),
      );
    // The second run, without a promotion, gives the fee to compare with: 9000 against 10000 means
    // that the promotion saves 1000.
    return { fee: price(line.promotionId), originFee: price(null) };
  });

  // Prices one shop by itself, which is why the result is read from index 0. No platform promotion
  // is passed on.
  const shopPrice = (request: FastifyRequest) => {
    const { receiverInfoId, shopId, promotionId, skuOrderInfos } = fields(request.body, {
      channel: whole,
      payType: oneOf(1),
      promotionId: choice,
      receiverInfoId: optional(whole),
      shopId: whole,
      skuOrderInfos: SUBMITTED,
      quorvelSkuOrderInfos: SUBMITTED,
    });
    const shop = { shopId, promotionId: promotionId ?? null, lines: wantedLines(skuOrderInfos) };
    return priced(buyingTo(request, receiverInfoId), { shops: [shop] }, exactly).shops[0];
  };

  app.post('/api/promotion/shop', (request) =>
    shopPrice(request).discounts.map(({ promotion }) => promotion),
  );

  app.post('/api/promotion/shop/fee', (request): PromotionPrice => {
    const { lines, discount } = shopPrice(request);
    const fee = lines.reduce((sum, line) => sum + paidFeeOf(line), 0);
    // Adds the cut of the shop's discount back on: a fee of 9000 with a cut of 1000 gives an
    // `originFee` of 10000. Without a discount the two are equal.
    return { fee, originFee: fee + (discount?.cut ?? 0) };
  });

  // Prices the submitted shops together, each with its own promotion, because the platform's
  // promotion sits above the shops in the wishes.
  const platformPrice = (request: FastifyRequest) => {
    const { receiverInfoId, promotionId, quorvelSubmittedSkusByShops } = fields(request.body, {
      channel: whole,
      payType: oneOf(1),
      promotionId: choice,
      receiverInfoId: optional(whole),
      shopId: optional(whole),
      quorvelSubmittedSkusByShops: SUBMITTED_SHOPS,
    });
    const wanted = { promotionId: promotionId ?? null, shops: wantedShops(quorvelSubmittedSkusByShops) };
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

  app.get('/api/quorvel/install/checkInstallAddress', (request): InstallService[] => {
    const { itemIds, regionId } = fields(request.query, { itemIds: ids, regionId: optional(whole) });
    const region = deliveryRegion(regionId);
    return itemIds.map((itemId) => {
      const isInstall = canBeInstalled(goodsById(app.state.catalogue, itemId), region);
      return { itemId, isInstall, isDefaultInstall: isInstall };
    });
  });

  app.post('/api/quorvel/order', (request) => {
    const sent = fields(request.body, {
      channel: whole,
      receiverInfoId: whole,
      payType: oneOf(1),
      promotionId: choice,
      integral: anything,
      quorvelSubmittedSkusByShops: SUBMITTED_SHOPS,
    });
    const submitted = sent.quorvelSubmittedSkusByShops;
    // Points are read from the first shop's entry and passed on for the whole purchase; no shops
    // or no `usePoint` means 0.
    const points = submitted[0]?.usePoint ?? 0;
    // `integral` is the worth of the points in yuan. Rounding takes away float noise: at 100
    // points per yuan, 0.29 gives 28.999999999999996 and is matched with 29. Something that is no
    // number becomes NaN, which equals nothing, so the order is refused.
    if (Math.round(Number(sent.integral) * POINTS_PER_YUAN) !== points)
      throw new Refusal(400, `${points} points aren't worth ${sent.integral} yuan`);
    const buying = buyingTo(request, sent.receiverInfoId);
    if (points > pointsOf(app.state, buying.buyer)) throw new Refusal(400, '积分不足');
    const wanted = { promotionId: sent.promotionId ?? null, shops: wantedShops(submitted), points };
    checkOrderable(buying, wanted);
    const price = priced(buying, wanted, exactly);
    checkPledges(price);
    // `submitted` goes along because `wanted` has dropped the buyer's notes and invoice ids.
    const orders = place(buying, price, {
      channel: sent.channel,
      receiver: addressById(app.state.addresses, buying.buyer.id, sent.receiverInfoId),
      submitted,
      isInPartnerShop: isInPartnerShop(request),
    });
    return orders.map(({ id }) => id);
  });

  // Somebody else's order is answered with 404, as though it didn't exist. Both presale calls go
  // through here before they work on an order.
  const ownOrder = (request: FastifyRequest, id: number) => {
    const order = orderById(app.state.book, id);
    if (order.buyerId !== member(request).id) throw new Refusal(404, '订单不存在');
    return order;
  };

  // The region comes from the receiver stored in the order, not from the member's present
  // addresses.
  const buyingAgain = (request: FastifyRequest, regionId: number): Buying => ({
    state: app.state,
    buyer: member(request),
    region: deliveryRegion(regionId),
  });

  app.get('/api/quorvel/presale-promotion/final-pay/promotion', (request) => {
    const { orderId } = fields(request.query, { orderId: whole, channel: whole });
    const order = ownOrder(request, orderId);
    return finalDiscounts(buyingAgain(request, order.receiver.regionId), order).map(
      ({ promotion }) => promotion,
    );
  });

  app.put('/api/quorvel/order/presale/final', (request) => {
    const { promotionId, quorvelSubmittedSkusByShops } = fields(request.body, {
      promotionId: choice,
      quorvelSubmittedSkusByShops: listOf(
        record({ id: whole, quorvelSubmittedSkus: listOf(record({ id: whole })) }),
      ),
    });
    // The one promotion sent is agreed on for each order listed, and a missing one becomes null.
    // The ids of the skus inside are read but not used.
    for (const { id } of quorvelSubmittedSkusByShops) {
      const order = ownOrder(request, id);
      agreeOnFinalPayment(buyingAgain(request, order.receiver.regionId), order, promotionId ?? null);
    }
    return true;
  });
}
