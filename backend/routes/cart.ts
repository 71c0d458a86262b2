import type { FastifyInstance, FastifyRequest } from 'fastify';
import { appChannel, fields, idList, integer, jsonText, listOf, oneOf, optional, record } from '../fields';
import { HttpError } from '../httpError';
import { addToCart, linesOf, mergeCart, pricedCart } from '../records/cart';
import { skuById } from '../records/catalogue';
import { deliveryRegion } from '../records/regions';
import { member, shopOf } from '../session';

const RELATIONS = listOf(record({ valueAddSkuId: integer, valueAddQuantity: integer }));

/** The cart as a guest's device keeps it. */
const GUEST_CART = {
  channel: appChannel,
  addressId: optional(integer),
  cartItems: jsonText(
    listOf(
      record({
        shopId: oneOf(1),
        skuId: integer,
        quantity: integer,
        snapshotPrice: optional(integer),
        stockQuantity: optional(integer),
        purchaseLimitQuantity: optional(integer),
        valueAddRelations: optional(RELATIONS),
      }),
    ),
  ),
};

const chosen = (relations: { valueAddSkuId: number; valueAddQuantity: number }[] = []) =>
  relations.filter(({ valueAddQuantity }) => valueAddQuantity > 0).map(({ valueAddSkuId }) => valueAddSkuId);

export function cartCalls(app: FastifyInstance) {
  const ownLines = (request: FastifyRequest) => linesOf(app.state, member(request).id, shopOf(request));

  const guestLines = (request: FastifyRequest) => {
    const { cartItems, addressId } = fields(request.body, GUEST_CART);
    const lines = cartItems.map(({ skuId, quantity, snapshotPrice, valueAddRelations }) => {
      if (quantity < 1) throw new HttpError(400, `line ${skuId} has quantity ${quantity}`);
      const { sku } = skuById(app.state.catalogue, skuId);
      return {
        skuId,
        quantity,
        snapshotPrice: snapshotPrice ?? sku.price,
        services: chosen(valueAddRelations),
      };
    });
    return { lines, region: deliveryRegion(addressId) };
  };

  app.get('/api/quorvel/user/cart', (request) => {
    const { addressId } = fields(request.query, { channel: appChannel, addressId: optional(integer) });
    return pricedCart(app.state, ownLines(request), deliveryRegion(addressId), member(request));
  });

  app.post('/api/quorvel/offline/cart', (request) => {
    const { lines, region } = guestLines(request);
    return pricedCart(app.state, lines, region);
  });

  app.post('/api/quorvel/offline/cart/change', (request) => {
    const person = member(request);
    const { lines, region } = guestLines(request);
    mergeCart(app.state, ownLines(request), lines, person, region);
    return true;
  });

  app.get('/api/quorvel/carts/count', (request) => {
    const lines = ownLines(request);
    return app.state.countsCartLines ? lines.length : lines.reduce((sum, { quantity }) => sum + quantity, 0);
  });

  app.post('/api/quorvel/carts', (request) => {
    const sent = fields(request.body, {
      skuId: integer,
      quantity: integer,
      snapshotPrice: optional(integer),
      stockQuantity: optional(integer),
      purchaseLimitQuantity: optional(integer),
      addressId: optional(integer),
      valueAddRelations: optional(jsonText(RELATIONS)),
    });
    addToCart(app.state, ownLines(request), member(request), deliveryRegion(sent.addressId), {
      skuId: sent.skuId,
      quantity: sent.quantity,
      services: sent.valueAddRelations && chosen(sent.valueAddRelations),
    });
    return true;
  });

  app.post('/api/carts/batchDelete', (request) => {
    const { skuIds } = fields(request.body, { skuIds: idList });
    const lines = ownLines(request);
    const kept = lines.filter(({ skuId }) => !skuIds.includes(skuId));
    if (kept.length === lines.length) throw new HttpError(400, '购物车里没有该商品');
    lines.splice(0, lines.length, ...kept);
    return true;
  });

  app.put('/api/quorvel/value-add-remove', (request) => {
    const { skuId, valueAddSkuId } = fields(request.body, { skuId: integer, valueAddSkuId: integer });
    const line = ownLines(request).find((one) => one.skuId === skuId);
    if (!line?.services.includes(valueAddSkuId)) throw new HttpError(400, '购物车里没有该服务');
    line.services = line.services.filter((service) => service !== valueAddSkuId);
    return true;
  });
}
