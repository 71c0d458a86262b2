/*
 * Serves the checkout: a priced preview, the points a buyer can spend, an installation check for a
 * region and the placing of orders. Preview and order take the same path: build a purchase
 * context, group the lines by shop, check them with `assertOrderable`, price them with
 * `priceCheckout` and pass the result to `assertPledgesRunning`. They differ in the function that
 * chooses promotions, and the order route prices everything again instead of relying on an earlier
 * preview.
 */
import type { BuyerScore, InstallService } from 'app/domain/checkout';
import type { FastifyInstance } from 'fastify';
import { findAddress, getAddresses } from '../domain/accounts/addresses';
import { canBeInstalled, findGoods, findSku, OFFICIAL_SHOP_ID } from '../domain/catalog/catalog';
import { placeOrders } from '../domain/checkout/placeOrders';
import { assertOrderable, assertPledgesRunning, toCheckoutPreview } from '../domain/checkout/preview';
import {
  type CheckoutLine,
  type CheckoutRequest,
  chooseSelectedOnly,
  chooseSelectedOrBest,
  priceCheckout,
} from '../domain/checkout/priceCheckout';
import { getMaxPointsPerPiece, POINTS_PER_YUAN } from '../domain/promotions/points';
import { getDeliveryRegion } from '../domain/regions';
import { getBalance } from '../domain/wallet/transactionHistory';
import { HttpError } from '../httpError';
import { anything, idList, integer, jsonText, oneOf, optional, parseFields } from '../parseFields';
import { getReferer, getRequestedShopId, isInPartnerShop, requireUser } from '../session';
import {
  getPurchaseContext,
  getSelectedServiceIds,
  LINES_TO_BUY,
  promotionChoice,
  SUBMITTED_SHOPS,
  toCheckoutShops,
} from './checkoutFields';

/** The checkout: previewing an order and placing it. */
export function checkoutRoutes(app: FastifyInstance) {
  app.get('/api/quorvel/order/preview', (request) => {
    const { data, receiverInfoId } = parseFields(request.query, {
      data: jsonText(LINES_TO_BUY),
      channel: integer,
      type: optional(integer),
      receiverInfoId: optional(integer),
    });
    const addresses = getAddresses(app.state.addresses, requireUser(request).id);
    // An ID that isn't among the buyer's addresses falls through to the default address, then to
    // the first one. With no addresses, `receiver` is undefined and the context uses the default
    // region.
    const receiver =
      addresses.find(({ id }) => id === receiverInfoId) ??
      addresses.find(({ isDefault }) => isDefault) ??
      addresses[0];
    const context = getPurchaseContext(request, receiver?.id);
    // Renames the app's fields to those of `CheckoutLine`. A missing `promotionId` stays undefined
    // here, so that "not decided yet" remains distinct from null, "wants none".
    const lines = data.map(({ valueAddRelations, shopPromotionId, ...line }) => ({
      ...line,
      services: getSelectedServiceIds(valueAddRelations),
      combinationId: shopPromotionId,
    }));
    // In a partner shop, each line belongs to the requested shop, whichever shop owns the item in
    // the catalog. The preview then has a single group.
    const sellerOf = ({ skuId }: CheckoutLine) =>
      isInPartnerShop(request)
        ? getRequestedShopId(request)
        : findSku(app.state.catalog, skuId).goods.item.shopId;
    // The set keeps the order in which sellers first appear. Lines from shops 5, 8 and 5 become
    // two groups: shop 5 with the first and third lines, then shop 8 with the second.
    const wanted: CheckoutRequest = {
      shops: [...new Set(lines.map(sellerOf))].map((shopId) => ({
        shopId,
        lines: lines.filter((line) => sellerOf(line) === shopId),
      })),
    };
    assertOrderable(context, wanted);
    const price = priceCheckout(context, wanted, chooseSelectedOrBest);
    assertPledgesRunning(price);
    return toCheckoutPreview(context, price, receiver);
  });

  app.post('/api/quorvel/point/buyer/order', (request): BuyerScore => {
    const lines = LINES_TO_BUY(request.body, 'body');
    const score = getBalance(app.state, requireUser(request).id, 'points');
    // Points can only be spent on items of the official shop. For 3 pieces at 500 points and 1
    // piece at 200, `max` is 1700; a buyer with a balance of 1000 gets a `maxScore` of 1000.
    const own = lines
      .map(({ skuId, quantity }) => ({ ...findSku(app.state.catalog, skuId), quantity }))
      .filter(({ goods }) => goods.item.shopId === OFFICIAL_SHOP_ID);
    const max = own.reduce((sum, { sku, quantity }) => sum + getMaxPointsPerPiece(sku) * quantity, 0);
    return {
      score,
      maxScore: Math.min(score, max),
      scoreWorth: POINTS_PER_YUAN,
      itemsMaxScore: own.map(({ sku }) => ({
        itemCode: sku.skuCode,
        itemMaxScore: getMaxPointsPerPiece(sku),
      })),
    };
  });

  app.get('/api/quorvel/install/checkInstallAddress', (request): InstallService[] => {
    const { itemIds, regionId } = parseFields(request.query, {
      itemIds: idList,
      regionId: optional(integer),
    });
    const region = getDeliveryRegion(regionId);
    return itemIds.map((itemId) => {
      const isInstall = canBeInstalled(findGoods(app.state.catalog, itemId), region);
      return { itemId, isInstall, isDefaultInstall: isInstall };
    });
  });

  app.post('/api/quorvel/order', (request) => {
    const sent = parseFields(request.body, {
      channel: integer,
      receiverInfoId: integer,
      payType: oneOf(1),
      promotionId: promotionChoice,
      integral: anything,
      quorvelSubmittedSkusByShops: SUBMITTED_SHOPS,
    });
    const submitted = sent.quorvelSubmittedSkusByShops;
    // The points for the whole order are read from the first shop's entry. An empty list or a
    // missing field counts as 0.
    const points = submitted[0]?.usePoint ?? 0;
    // `integral` is in yuan and `usePoint` in points, so both must describe the same amount.
    // Rounding absorbs floating-point errors: at a rate of 100, 0.29 yuan gives
    // 28.999999999999996, which must match 29. A missing `integral` becomes NaN, which equals
    // nothing, so it is rejected even for 0 points.
    if (Math.round(Number(sent.integral) * POINTS_PER_YUAN) !== points)
      throw new HttpError(400, `"integral" is ${sent.integral} yuan, but ${points} points were sent`);
    const context = getPurchaseContext(request, sent.receiverInfoId);
    if (points > getBalance(app.state, context.buyer.id, 'points')) throw new HttpError(400, '积分不足');
    // By now the buyer has decided, so a missing promotion becomes null, meaning none.
    const wanted = {
      promotionId: sent.promotionId ?? null,
      shops: toCheckoutShops(app.state.catalog, submitted),
      points,
    };
    assertOrderable(context, wanted);
    const price = priceCheckout(context, wanted, chooseSelectedOnly);
    assertPledgesRunning(price);
    const orders = placeOrders(context, price, {
      channel: sent.channel,
      receiver: findAddress(app.state.addresses, context.buyer.id, sent.receiverInfoId),
      submitted,
      isInPartnerShop: isInPartnerShop(request),
      cartShopId: getRequestedShopId(request),
      refererId: getReferer(request),
    });
    return orders.map(({ id }) => id);
  });
}
