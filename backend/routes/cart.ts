/*
 * Prices, counts and changes shopping carts, both those of logged-in users and those that guests
 * keep on their device. Stored carts are reached through getOwnLines, for the current user and the
 * requested shop. Guest carts come in the request body and are turned into the same kind of lines
 * by parseGuestLines, so that they can be priced alone or merged into the stored cart after login.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findSku } from '../domain/catalog/catalog';
import { addToCart, getCartLines, mergeCart, priceCart } from '../domain/checkout/cart';
import { getDeliveryRegion } from '../domain/regions';
import { HttpError } from '../httpError';
import {
  appChannel,
  idList,
  integer,
  jsonText,
  listOf,
  objectOf,
  oneOf,
  optional,
  parseFields,
} from '../parseFields';
import { getRequestedShopId, requireUser } from '../session';

const RELATIONS = listOf(objectOf({ valueAddSkuId: integer, valueAddQuantity: integer }));

/** A guest's cart. It is stored on the device until the user logs in. */
const GUEST_CART = {
  channel: appChannel,
  addressId: optional(integer),
  cartItems: jsonText(
    listOf(
      objectOf({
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

/**
 * Keeps the ids of services with a quantity above 0 and drops the quantity: service 8 with 1 and
 * service 9 with 0 gives [8].
 */
const getSelectedServiceIds = (relations: { valueAddSkuId: number; valueAddQuantity: number }[] = []) =>
  relations.filter(({ valueAddQuantity }) => valueAddQuantity > 0).map(({ valueAddSkuId }) => valueAddSkuId);

export function cartRoutes(app: FastifyInstance) {
  // Must return the stored lines and not a copy, because the endpoints below change the array and
  // its lines directly and save nothing afterwards.
  const getOwnLines = (request: FastifyRequest) =>
    getCartLines(app.state, requireUser(request).id, getRequestedShopId(request));

  const parseGuestLines = (request: FastifyRequest) => {
    const { cartItems, addressId } = parseFields(request.body, GUEST_CART);
    const lines = cartItems.map(({ skuId, quantity, snapshotPrice, valueAddRelations }) => {
      // One bad line rejects the whole guest cart, so neither pricing nor merging sees part of it.
      if (quantity < 1)
        throw new HttpError(400, `the quantity of SKU ${skuId} must be at least 1, not ${quantity}`);
      // The SKU is needed for its current price, which stands in when the device sent no
      // snapshotPrice.
      const { sku } = findSku(app.state.catalog, skuId);
      return {
        skuId,
        quantity,
        snapshotPrice: snapshotPrice ?? sku.price,
        services: getSelectedServiceIds(valueAddRelations),
      };
    });
    return { lines, region: getDeliveryRegion(addressId) };
  };

  app.get('/api/quorvel/user/cart', (request) => {
    const { addressId } = parseFields(request.query, { channel: appChannel, addressId: optional(integer) });
    return priceCart(app.state, getOwnLines(request), getDeliveryRegion(addressId), requireUser(request));
  });

  app.post('/api/quorvel/offline/cart', (request) => {
    const { lines, region } = parseGuestLines(request);
    // No user is passed, unlike for the stored cart, so guests get prices without logging in.
    return priceCart(app.state, lines, region);
  });

  app.post('/api/quorvel/offline/cart/change', (request) => {
    const person = requireUser(request);
    const { lines, region } = parseGuestLines(request);
    mergeCart(app.state, getOwnLines(request), lines, person, region);
    return true;
  });

  app.get('/api/quorvel/carts/count', (request) => {
    const lines = getOwnLines(request);
    // Two lines with quantities 2 and 3 count as 2 by line, or as 5 by quantity.
    return app.state.isCartCountedByLine
      ? lines.length
      : lines.reduce((sum, { quantity }) => sum + quantity, 0);
  });

  app.post('/api/quorvel/carts', (request) => {
    const sent = parseFields(request.body, {
      skuId: integer,
      quantity: integer,
      snapshotPrice: optional(integer),
      stockQuantity: optional(integer),
      purchaseLimitQuantity: optional(integer),
      addressId: optional(integer),
      valueAddRelations: optional(jsonText(RELATIONS)),
    });
    // When no relations are sent, services is undefined; when they are sent but none is selected,
    // it is an empty list. addToCart can thus tell "not mentioned" from "no services".
    addToCart(app.state, getOwnLines(request), requireUser(request), getDeliveryRegion(sent.addressId), {
      skuId: sent.skuId,
      quantity: sent.quantity,
      services: sent.valueAddRelations && getSelectedServiceIds(sent.valueAddRelations),
    });
    return true;
  });

  app.post('/api/carts/batchDelete', (request) => {
    const { skuIds } = parseFields(request.body, { skuIds: idList });
    const lines = getOwnLines(request);
    const remaining = lines.filter(({ skuId }) => !skuIds.includes(skuId));
    // Fails only if nothing was removed. Ids that aren't in the cart are ignored as long as one
    // other id matches.
    if (remaining.length === lines.length) throw new HttpError(400, '购物车里没有该商品');
    // Empties and refills the same array; assigning a new one to the local name would leave the
    // stored cart as it was.
    lines.splice(0, lines.length, ...remaining);
    return true;
  });

  app.put('/api/quorvel/value-add-remove', (request) => {
    const { skuId, valueAddSkuId } = parseFields(request.body, { skuId: integer, valueAddSkuId: integer });
    const line = getOwnLines(request).find((one) => one.skuId === skuId);
    // Covers both a SKU that isn't in the cart and a line without this service, and ensures that
    // line exists below.
    if (!line?.services.includes(valueAddSkuId)) throw new HttpError(400, '购物车里没有该服务');
    line.services = line.services.filter((service) => service !== valueAddSkuId);
    return true;
  });
}
