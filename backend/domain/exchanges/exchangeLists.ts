/*
 * Turns the exchanges in the ledger into the lists that the app shows. Both lists take the user's
 * own exchanges, newest first, and pass them through `toExchangeOrder`, which adds catalog data
 * and shipments; each list supplies only its own extra fields. Redeem codes aren't stored but
 * calculated from the exchange ID, so they stay the same on every call, and are undefined unless
 * the exchange is the user's own and virtual.
 */
import type { ExchangeOrder, GiftOrder, PointsOrder } from 'app/domain/exchange';
import type { BackendState } from '../../state';
import { findSku, type Sku } from '../catalog/catalog';
import { TEST_ITEMS } from '../catalog/testItems';
import { getParcels } from '../ledger';
import { CARRIERS } from '../shipping/tracking';
import type { Exchange } from './exchange';
import { getGiftCertificates } from './giftCertificates';

/**
 * Parcels of exchanges are in the same list as those of orders, with the exchange ID as their
 * `orderId`. This works only while the two ID ranges don't overlap. An unknown carrier gets an
 * empty name.
 */
const toShipments = ({ ledger }: BackendState, exchangeId: number): ExchangeOrder['shipments'] =>
  getParcels(ledger, exchangeId).map(({ carrier = '', number = '', arrivedAt }) => ({
    status: arrivedAt ? 2 : 1,
    shipmentSerialNo: number,
    shipmentCorpCode: carrier,
    shipmentCorpName: CARRIERS[carrier] ?? '',
  }));

function toExchangeOrder<Given extends object>(
  state: BackendState,
  { id, createdAt: at, skuId }: Exchange,
  given: (sku: Sku) => Given,
): ExchangeOrder<Given> {
  // Name and image come from the current catalog, not from a copy made at the time of the
  // exchange.
  const { goods, sku } = findSku(state.catalog, skuId);
  const { id: itemId, name: itemName } = goods.item;
  return {
    order: { id, itemId, itemName, image: sku.image, updatedAt: at, ...given(sku) },
    shipments: toShipments(state, id),
  };
}

/**
 * `filter` returns a new array, so sorting it leaves the ledger's own order untouched.
 */
const getExchanges = ({ ledger }: BackendState, personId: number) =>
  ledger.exchanges
    .filter((one) => one.personId === personId)
    .sort((one, other) => other.createdAt - one.createdAt);

/**
 * Relies on SKU IDs being the item ID followed by two digits: 9060102 belongs to item 90601.
 */
const isVirtual = ({ skuId }: Exchange) => Math.floor(skuId / 100) === TEST_ITEMS.virtualPointsItem;

/**
 * The user's list of exchanges. It includes gifts, which cost no points, because the app opens this list after every
 * exchange.
 */
export const getPointsOrders = (state: BackendState, personId: number): PointsOrder[] =>
  getExchanges(state, personId).map((one) =>
    toExchangeOrder(state, one, ({ attrs }) => ({
      integral: one.points,
      skuAttributesJson: JSON.stringify(attrs),
      stockType: isVirtual(one) ? 2 : 1,
    })),
  );

/** The gifts that the user has exchanged for certificates. */
export function getGiftOrders(state: BackendState, personId: number): GiftOrder[] {
  // Calculated once, outside the loop, because it goes through the orders again on each call. It
  // includes used certificates, which are the ones needed here.
  const certificates = getGiftCertificates(state, personId);
  return getExchanges(state, personId)
    .filter(({ certificateId }) => certificateId)
    .map((one) =>
      toExchangeOrder(state, one, ({ attrs }) => ({
        orderFee: certificates.find(({ id }) => id === one.certificateId)?.orderFee ?? 0,
        skuAttributes: attrs,
      })),
    );
}

/** The code of a virtual item. Only the user who exchanged points for it can see it. */
export const getRedeemCode = (state: BackendState, personId: number, exchangeId: number) =>
  getExchanges(state, personId)
    .filter(isVirtual)
    .find(({ id }) => id === exchangeId) && `YC${exchangeId * 7919}`;
