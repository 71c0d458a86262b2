import type { OrderAllocation } from 'app/records/order';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, whole } from '../fields';
import { originFeeOf, paidFeeOf } from '../records/book/amounts';
import { cancel, changePrice } from '../records/book/orderChanges';
import { soldLine, soldOrder } from '../records/book/ownOrders';
import { shipLine } from '../records/book/shipping';
import { member } from '../session';

/** In percent of the listed price. */
const PRICE_BOUNDS = { low: 80, high: 120 };

/** What a merchant does with the orders of their shop. */
export function salesCalls(app: FastifyInstance) {
  const askedLine = (request: FastifyRequest, id: number) => soldLine(app.state, member(request), id);

  app.post('/api/quorvel/seller/order/cancel', (request) => {
    const { orderId } = fields(request.query, { orderId: whole });
    cancel(app.state, soldOrder(app.state, member(request), orderId), 'seller');
    return true;
  });

  app.post('/api/quorvel/seller/ship', (request) => {
    const { order, line } = askedLine(request, fields(request.query, { orderId: whole }).orderId);
    shipLine(app.state, order, line);
    return true;
  });

  app.get('/api/order/allocation', (request): OrderAllocation => {
    const { line } = askedLine(request, fields(request.query, { skuOrderId: whole }).skuOrderId);
    const { id, quantity, price, cuts } = line;
    return {
      id,
      originFee: originFeeOf(line),
      skuGoodsDiscount: cuts.item,
      skuOrderDiscount: cuts.shop,
      skuPlatformDiscount: cuts.platform,
      skuIntegralDiscount: cuts.points,
      skuDiffFee: cuts.change,
      paidFee: paidFeeOf(line),
      quantity,
      price: {
        o2oLowPrice: Math.round((price * PRICE_BOUNDS.low) / 100),
        o2oHigtPrice: Math.round((price * PRICE_BOUNDS.high) / 100),
      },
    };
  });

  app.put<{ Params: { id: string } }>('/api/quorvel/order/:id/modify-price', (request) => {
    const { fee } = fields(request.query, { fee: whole });
    const { order, line } = askedLine(request, whole(request.params.id, 'id'));
    changePrice(app.state, order, line, fee);
    return true;
  });
}
