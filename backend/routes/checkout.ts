import type { BuyerScore, InstallService } from 'app/records/checkout';
import type { FastifyInstance } from 'fastify';
import { anything, fields, idList, integer, jsonText, oneOf, optional } from '../fields';
import { HttpError } from '../httpError';
import { addressById, addressesOf } from '../records/addresses';
import { canBeInstalled, goodsById, OWN_SHOP, skuById } from '../records/catalogue';
import { balanceOf } from '../records/ledger/movements';
import { placeOrders } from '../records/ledger/place';
import { checkOrderable, checkPledges, previewOf } from '../records/ledger/preview';
import { exactly, orBest, priced, type Wanted, type WantedLine } from '../records/ledger/price';
import { POINTS_PER_YUAN, pointsFor } from '../records/points';
import { deliveryRegion } from '../records/regions';
import { isInPartnerShop, member, refererOf, shopOf } from '../session';
import {
  buyingTo,
  choice,
  getChosenServiceIds,
  LINES_TO_BUY,
  SUBMITTED_SHOPS,
  wantedShops,
} from './submitted';

/** From the goods in hand to the order. */
export function checkoutCalls(app: FastifyInstance) {
  app.get('/api/quorvel/order/preview', (request) => {
    const { data, receiverInfoId } = fields(request.query, {
      data: jsonText(LINES_TO_BUY),
      channel: integer,
      type: optional(integer),
      receiverInfoId: optional(integer),
    });
    const addresses = addressesOf(app.state.addresses, member(request).id);
    const receiver =
      addresses.find(({ id }) => id === receiverInfoId) ??
      addresses.find(({ isDefault }) => isDefault) ??
      addresses[0];
    const buying = buyingTo(request, receiver?.id);
    const lines = data.map(({ valueAddRelations, shopPromotionId, ...line }) => ({
      ...line,
      services: getChosenServiceIds(valueAddRelations),
      combinationId: shopPromotionId,
    }));
    const sellerOf = ({ skuId }: WantedLine) =>
      isInPartnerShop(request) ? shopOf(request) : skuById(app.state.catalogue, skuId).goods.item.shopId;
    const wanted: Wanted = {
      shops: [...new Set(lines.map(sellerOf))].map((shopId) => ({
        shopId,
        lines: lines.filter((line) => sellerOf(line) === shopId),
      })),
    };
    checkOrderable(buying, wanted);
    const price = priced(buying, wanted, orBest);
    checkPledges(price);
    return previewOf(buying, price, receiver);
  });

  app.post('/api/quorvel/point/buyer/order', (request): BuyerScore => {
    const lines = LINES_TO_BUY(request.body, 'body');
    const score = balanceOf(app.state, member(request).id, 'points');
    const own = lines
      .map(({ skuId, quantity }) => ({ ...skuById(app.state.catalogue, skuId), quantity }))
      .filter(({ goods }) => goods.item.shopId === OWN_SHOP);
    const most = own.reduce((sum, { sku, quantity }) => sum + pointsFor(sku) * quantity, 0);
    return {
      score,
      maxScore: Math.min(score, most),
      scoreWorth: POINTS_PER_YUAN,
      itemsMaxScore: own.map(({ sku }) => ({ itemCode: sku.skuCode, itemMaxScore: pointsFor(sku) })),
    };
  });

  app.get('/api/quorvel/install/checkInstallAddress', (request): InstallService[] => {
    const { itemIds, regionId } = fields(request.query, { itemIds: idList, regionId: optional(integer) });
    const region = deliveryRegion(regionId);
    return itemIds.map((itemId) => {
      const isInstall = canBeInstalled(goodsById(app.state.catalogue, itemId), region);
      return { itemId, isInstall, isDefaultInstall: isInstall };
    });
  });

  app.post('/api/quorvel/order', (request) => {
    const sent = fields(request.body, {
      channel: integer,
      receiverInfoId: integer,
      payType: oneOf(1),
      promotionId: choice,
      integral: anything,
      quorvelSubmittedSkusByShops: SUBMITTED_SHOPS,
    });
    const submitted = sent.quorvelSubmittedSkusByShops;
    const points = submitted[0]?.usePoint ?? 0;
    if (Math.round(Number(sent.integral) * POINTS_PER_YUAN) !== points)
      throw new HttpError(400, `${points} points aren't worth ${sent.integral} yuan`);
    const buying = buyingTo(request, sent.receiverInfoId);
    if (points > balanceOf(app.state, buying.buyer.id, 'points')) throw new HttpError(400, '积分不足');
    const wanted = {
      promotionId: sent.promotionId ?? null,
      shops: wantedShops(app.state.catalogue, submitted),
      points,
    };
    checkOrderable(buying, wanted);
    const price = priced(buying, wanted, exactly);
    checkPledges(price);
    const orders = placeOrders(buying, price, {
      channel: sent.channel,
      receiver: addressById(app.state.addresses, buying.buyer.id, sent.receiverInfoId),
      submitted,
      isInPartnerShop: isInPartnerShop(request),
      cartOf: shopOf(request),
      refererId: refererOf(request),
    });
    return orders.map(({ id }) => id);
  });
}
