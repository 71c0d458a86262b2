/*
 * Lists the promotions available for the final payment of a presale and stores the buyer's choice.
 * Both routes go through `getContextAndOrder`, which finds the order for the logged-in buyer and
 * returns the context and order as a pair, ready to be spread into the domain functions.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { getFinalPaymentDiscounts, setFinalPaymentDiscount } from '../domain/checkout/finalPayment';
import type { PurchaseContext } from '../domain/checkout/purchaseContext';
import { findBuyerOrder } from '../domain/orders/findOrders';
import type { Order } from '../domain/orders/order';
import { getDeliveryRegion } from '../domain/regions';
import { integer, listOf, objectOf, parseFields } from '../parseFields';
import { requireUser } from '../session';
import { promotionChoice } from './checkoutFields';

/** The final payment of a presale, which can have a promotion of its own. */
export function finalPaymentRoutes(app: FastifyInstance) {
  const getContextAndOrder = (request: FastifyRequest, orderId: number): [PurchaseContext, Order] => {
    const buyer = requireUser(request);
    const order = findBuyerOrder(app.state, buyer, orderId);
    // The region comes from the receiver saved in the order, not from the buyer's current
    // addresses.
    return [{ state: app.state, buyer, region: getDeliveryRegion(order.receiver.regionId) }, order];
  };

  app.get('/api/quorvel/presale-promotion/final-pay/promotion', (request) => {
    const { orderId } = parseFields(request.query, { orderId: integer, channel: integer });
    return getFinalPaymentDiscounts(...getContextAndOrder(request, orderId)).map(
      ({ promotion }) => promotion,
    );
  });

  app.put('/api/quorvel/order/presale/final', (request) => {
    const { promotionId, quorvelSubmittedSkusByShops } = parseFields(request.body, {
      promotionId: promotionChoice,
      quorvelSubmittedSkusByShops: listOf(
        objectOf({ id: integer, quorvelSubmittedSkus: listOf(objectOf({ id: integer })) }),
      ),
    });
    // Each shop entry's `id` is an order ID here. The one promotion choice applies to all of the
    // orders, and a missing choice is passed on as null, meaning none.
    for (const { id } of quorvelSubmittedSkusByShops)
      setFinalPaymentDiscount(...getContextAndOrder(request, id), promotionId ?? null);
    return true;
  });
}
