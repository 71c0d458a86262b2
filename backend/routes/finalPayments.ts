import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, listOf, record } from '../fields';
import type { Buying } from '../records/ledger/buying';
import { agreeOnFinalPayment, finalDiscounts } from '../records/ledger/finalPayment';
import type { Order } from '../records/ledger/order';
import { ownOrder } from '../records/ledger/ownOrders';
import { deliveryRegion } from '../records/regions';
import { member } from '../session';
import { choice } from './submitted';

/** The rest of a presale, with a promotion of its own. */
export function finalPaymentCalls(app: FastifyInstance) {
  const asked = (request: FastifyRequest, orderId: number): [Buying, Order] => {
    const buyer = member(request);
    const order = ownOrder(app.state, buyer, orderId);
    return [{ state: app.state, buyer, region: deliveryRegion(order.receiver.regionId) }, order];
  };

  app.get('/api/quorvel/presale-promotion/final-pay/promotion', (request) => {
    const { orderId } = fields(request.query, { orderId: integer, channel: integer });
    return finalDiscounts(...asked(request, orderId)).map(({ promotion }) => promotion);
  });

  app.put('/api/quorvel/order/presale/final', (request) => {
    const { promotionId, quorvelSubmittedSkusByShops } = fields(request.body, {
      promotionId: choice,
      quorvelSubmittedSkusByShops: listOf(
        record({ id: integer, quorvelSubmittedSkus: listOf(record({ id: integer })) }),
      ),
    });
    for (const { id } of quorvelSubmittedSkusByShops)
      agreeOnFinalPayment(...asked(request, id), promotionId ?? null);
    return true;
  });
}
