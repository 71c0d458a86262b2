/*
 * Lists what a person got through exchanges, newest first, once for points and once for
 * certificates. Both lists take the person's exchanges, build a common row for each with its
 * shipments, and add their own fields through a callback that receives the SKU. An exchange with a
 * certificate appears in both.
 */
import type { ExchangeOrder, GiftOrder, PointsOrder } from 'app/records/exchange';
import type { MallState } from '../../state';
import { CASES } from '../cases';
import { type Sku, skuById } from '../catalogue';
import { certificatesOf } from '../certificates';
import { parcelsOf } from './book';
import type { Exchange } from './exchange';
import { CARRIERS } from './tracking';

/**
 * Parcels are found by order id, and an exchange passes its own id as one, so the two kinds of
 * numbers must not overlap or an exchange would show the parcels of an order.
 */
const shipmentsOf = ({ book }: MallState, exchangeId: number): ExchangeOrder['shipments'] =>
  parcelsOf(book, exchangeId).map(({ carrier = '', number = '', arrivedAt }) => ({
    status: arrivedAt ? 2 : 1,
    shipmentSerialNo: number,
    shipmentCorpCode: carrier,
    shipmentCorpName: CARRIERS[carrier] ?? '',
  }));

function rowOf<Given extends object>(
  state: MallState,
  { id, at, skuId }: Exchange,
  given: (sku: Sku) => Given,
): ExchangeOrder<Given> {
  const { goods, sku } = skuById(state.catalogue, skuId);
  const { id: itemId, name: itemName } = goods.item;
  return {
    order: { id, itemId, itemName, image: sku.image, updatedAt: at, ...given(sku) },
    shipments: shipmentsOf(state, id),
  };
}

/**
 * Filtering makes a new array first, so the sorting leaves the order of the book alone.
 */
const ofPerson = ({ book }: MallState, personId: number) =>
  book.exchanges.filter((one) => one.personId === personId).sort((one, other) => other.at - one.at);

/**
 * Decides both the stock type in the points list and whether a redeem code exists; for other
 * goods, or an exchange of somebody else, the code is undefined.
 */
const isVirtual = ({ skuId }: Exchange) => Math.floor(skuId / 100) === CASES.virtualPointsItem;

/** What somebody got for points; gifts too, for none, since every exchange leads the buyer to this list. */
export const pointsOrdersOf = (state: MallState, personId: number): PointsOrder[] =>
  ofPerson(state, personId).map((one) =>
    rowOf(state, one, ({ attrs }) => ({
      integral: one.points,
      skuAttributesJson: JSON.stringify(attrs),
      stockType: isVirtual(one) ? 2 : 1,
    })),
  );

/** The gifts that somebody got for certificates. */
export function giftOrdersOf(state: MallState, personId: number): GiftOrder[] {
  // Fetched once for all rows; a gift whose certificate is not among them shows an order fee of 0.
  const certificates = certificatesOf(state, personId);
  return ofPerson(state, personId)
    .filter(({ certificateId }) => certificateId)
    .map((one) =>
      rowOf(state, one, ({ attrs }) => ({
        orderFee: certificates.find(({ id }) => id === one.certificateId)?.orderFee ?? 0,
        skuAttributes: attrs,
      })),
    );
}

/** Whoever got it may see it. */
export const redeemCodeOf = (state: MallState, personId: number, exchangeId: number) =>
  ofPerson(state, personId)
    .filter(isVirtual)
    .find(({ id }) => id === exchangeId) && `YC${exchangeId * 7919}`;
