/*
 * Lets users exchange points or gift certificates for items. Two routes list what is on offer,
 * from `POINTS_GROUPS` and `GIFT_ZONES`, and look up each item in the catalog, so the configured
 * IDs have to exist there. The other routes work for the logged-in user: they create an exchange
 * for points, page through earlier orders, fetch a redeem code and claim a certificate.
 */
import type { ExchangeGrade, IntegralExchangeGroup } from 'app/domain/exchange';
import type { FastifyInstance } from 'fastify';
import { findAddress } from '../domain/accounts/addresses';
import { findGoods } from '../domain/catalog/catalog';
import { TEST_ITEMS } from '../domain/catalog/testItems';
import { createExchange } from '../domain/exchanges/createExchange';
import { getGiftOrders, getPointsOrders, getRedeemCode } from '../domain/exchanges/exchangeLists';
import { claimCertificate } from '../domain/exchanges/giftCertificates';
import { GIFT_ZONES } from '../domain/exchanges/giftZones';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import { anything, integer, nonEmptyText, optional, parseFields } from '../parseFields';
import { requireUser } from '../session';

/** Items that can be exchanged for points, in the groups that the app shows. */
const POINTS_GROUPS = [
  { groupName: '千分好物', itemIds: [90301, 90302, TEST_ITEMS.virtualPointsItem] },
  { groupName: '品质生活', itemIds: [90303, TEST_ITEMS.tooManyPoints] },
];

export function exchangeRoutes(app: FastifyInstance) {
  app.post('/api/quorvel/exchange/orders/integral/create', (request) => {
    const { id } = requireUser(request);
    const { skuId, receiverInfoId } = parseFields(request.body, {
      skuId: integer,
      certificateId: anything,
      receiverInfoId: integer,
    });
    // The address is looked up with the user's ID, as is the exchange. Only the ID of the new
    // exchange is returned.
    return createExchange(app.state, id, skuId, findAddress(app.state.addresses, id, receiverInfoId)).id;
  });

  app.get('/api/quorvel/exchange/integral/items/step_list', (): IntegralExchangeGroup[] =>
    POINTS_GROUPS.map(({ groupName, itemIds }) => ({
      groupName,
      items: itemIds.map((itemId) => {
        const { item, skus } = findGoods(app.state.catalog, itemId);
        // Wraps each SKU in an object, the shape that `skuWithStocks` has in the response. No
        // stock figures are added.
        return { item, skuWithStocks: skus.map((sku) => ({ sku })) };
      }),
    })),
  );

  app.get('/api/quorvel/exchange/items/grade/list', (request): ExchangeGrade[] => {
    const { gradeId } = parseFields(request.query, { gradeId: optional(integer) });
    // A missing `gradeId` or 0 selects all zones, and an unknown one gives an empty list.
    // `itemIds` is taken out of the grade, because the items themselves are returned in `paging`.
    return GIFT_ZONES.filter(({ id }) => !gradeId || id === gradeId).map(({ itemIds, ...grade }) => ({
      grade,
      paging: {
        data: itemIds.map((itemId) => {
          const { item, skus } = findGoods(app.state.catalog, itemId);
          // The price comes from the first SKU, so an item needs at least one. If that SKU has no
          // original price, `highPrice` is 0.
          return { item: { ...item, highPrice: skus[0].extraPrice.originPrice ?? 0 } };
        }),
      },
    }));
  });

  app.get('/api/quorvel/exchange/orders/paging/shipment', (request) =>
    paginate(getGiftOrders(app.state, requireUser(request).id), parseFields(request.query, PAGE_FIELDS)),
  );

  app.get('/api/quorvel/exchange/orders/integral/paging/shipment', (request) =>
    paginate(getPointsOrders(app.state, requireUser(request).id), parseFields(request.query, PAGE_FIELDS)),
  );

  app.get('/api/quorvel/virtual/exchange/stocks/findByOrderId', (request) => {
    const { orderId } = parseFields(request.query, { orderId: integer });
    // The lookup includes the user's ID as well as the order's. If it finds no code, the answer is
    // a 404 error.
    const redeemCode = getRedeemCode(app.state, requireUser(request).id, orderId);
    if (!redeemCode) throw new HttpError(404, '兑换码不存在');
    return { redeemCode };
  });

  app.post('/api/quorvel/exchange/certificates/code', (request) => {
    const { id } = requireUser(request);
    // The success message is sent only if this call returns without throwing.
    claimCertificate(app.state, id, parseFields(request.body, { code: nonEmptyText }).code);
    return { message: '领取成功，快去挑选您的赠品吧' };
  });
}
