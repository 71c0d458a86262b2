import type { ExchangeGrade, IntegralExchangeGroup } from 'app/records/exchange';
import type { FastifyInstance } from 'fastify';
import { anything, fields, integer, nonEmptyText, optional } from '../fields';
import { HttpError } from '../httpError';
import { PAGE, pageOf } from '../paging';
import { addressById } from '../records/addresses';
import { CASES } from '../records/cases';
import { goodsById } from '../records/catalogue';
import { claimCertificate } from '../records/certificates';
import { GIFT_ZONES } from '../records/giftZones';
import { exchange } from '../records/ledger/createExchange';
import { giftOrdersOf, pointsOrdersOf, redeemCodeOf } from '../records/ledger/exchangeLists';
import { member } from '../session';

/** Goods for points, as the mall's operators group them. */
const POINTS_GROUPS = [
  { groupName: '千分好物', itemIds: [90301, 90302, CASES.virtualPointsItem] },
  { groupName: '品质生活', itemIds: [90303, CASES.tooManyPoints] },
];

export function exchangeCalls(app: FastifyInstance) {
  app.post('/api/quorvel/exchange/orders/integral/create', (request) => {
    const { id } = member(request);
    const { skuId, receiverInfoId } = fields(request.body, {
      skuId: integer,
      certificateId: anything,
      receiverInfoId: integer,
    });
    return exchange(app.state, id, skuId, addressById(app.state.addresses, id, receiverInfoId)).id;
  });

  app.get('/api/quorvel/exchange/integral/items/step_list', (): IntegralExchangeGroup[] =>
    POINTS_GROUPS.map(({ groupName, itemIds }) => ({
      groupName,
      items: itemIds.map((itemId) => {
        const { item, skus } = goodsById(app.state.catalogue, itemId);
        return { item, skuWithStocks: skus.map((sku) => ({ sku })) };
      }),
    })),
  );

  app.get('/api/quorvel/exchange/items/grade/list', (request): ExchangeGrade[] => {
    const { gradeId } = fields(request.query, { gradeId: optional(integer) });
    return GIFT_ZONES.filter(({ id }) => !gradeId || id === gradeId).map(({ itemIds, ...grade }) => ({
      grade,
      paging: {
        data: itemIds.map((itemId) => {
          const { item, skus } = goodsById(app.state.catalogue, itemId);
          return { item: { ...item, highPrice: skus[0].extraPrice.originPrice ?? 0 } };
        }),
      },
    }));
  });

  app.get('/api/quorvel/exchange/orders/paging/shipment', (request) =>
    pageOf(giftOrdersOf(app.state, member(request).id), fields(request.query, PAGE)),
  );

  app.get('/api/quorvel/exchange/orders/integral/paging/shipment', (request) =>
    pageOf(pointsOrdersOf(app.state, member(request).id), fields(request.query, PAGE)),
  );

  app.get('/api/quorvel/virtual/exchange/stocks/findByOrderId', (request) => {
    const { orderId } = fields(request.query, { orderId: integer });
    const redeemCode = redeemCodeOf(app.state, member(request).id, orderId);
    if (!redeemCode) throw new HttpError(404, '兑换码不存在');
    return { redeemCode };
  });

  app.post('/api/quorvel/exchange/certificates/code', (request) => {
    const { id } = member(request);
    claimCertificate(app.state, id, fields(request.body, { code: nonEmptyText }).code);
    return { message: '领取成功，快去挑选您的赠品吧' };
  });
}
