import type { SkuOrder } from 'app/domain/order';
import type { OrderExpress, Shipment } from 'app/domain/shipment';

/** An order line, or the part of its pieces that is in a shipment. */
export interface ShippedLine {
  skuOrder: SkuOrder;
  quantity: number;
}

/** Order lines that are shipped together, or that aren't shipped yet. */
export interface ShipmentGroup {
  /** Empty until the goods are shipped. */
  shipments: Shipment[];
  skuOrders: ShippedLine[];
  /** 2: the shop delivers the goods itself. */
  source: 1 | 2;
}

type Parcel = Omit<ShipmentGroup, 'source'>;

/** Assigns the contents of a shipment to order lines, and subtracts them from `unshippedLines`. */
function takeShippedLines(unshippedLines: ShippedLine[], shipment: Shipment): Parcel {
  const skus = Object.entries(shipment.skuInfos ?? {}).sort(([one], [other]) => Number(one) - Number(other));
  const skuOrders = skus.flatMap(([skuId, pieces]) => {
    let unassigned = Number(pieces);
    return unshippedLines
      .filter(({ skuOrder }) => String(skuOrder.skuId) === skuId)
      .map((line) => {
        const quantity = Math.min(line.quantity, unassigned);
        line.quantity -= quantity;
        unassigned -= quantity;
        return { ...line, quantity };
      })
      .filter(({ quantity }) => quantity > 0);
  });
  return { shipments: [shipment], skuOrders };
}

/** Groups order lines by shipment. Lines that aren't shipped yet come last. */
export function groupShipments({
  shipments = [],
  skuOrders = [],
  items = [],
}: OrderExpress): ShipmentGroup[] {
  const unshippedLines = skuOrders
    .filter(({ itemId }) => items.some(({ id }) => id === itemId))
    .map((skuOrder) => ({ skuOrder, quantity: skuOrder.quantity }));
  const parcels = shipments.map((shipment) => takeShippedLines(unshippedLines, shipment));
  const groups = parcels.filter((parcel) => parcel.skuOrders.length > 0);
  // The server doesn't send the contents of every shipment. Assume that shipments without contents have the remaining
  // lines.
  const shipmentsWithoutContents = parcels
    .filter((parcel) => parcel.skuOrders.length === 0)
    .flatMap((one) => one.shipments);
  const waiting = unshippedLines.filter(({ quantity }) => quantity > 0);
  if (waiting.length === 0) groups.at(-1)?.shipments.push(...shipmentsWithoutContents);
  else if (shipmentsWithoutContents.length > 0)
    groups.push({ shipments: shipmentsWithoutContents, skuOrders: waiting });
  else groups.push(...waiting.map((line) => ({ shipments: [], skuOrders: [line] })));
  return groups.map((group) => ({ ...group, source: getDeliverySource(group) }));
}

const getDeliverySource = ({ skuOrders: [first, second] }: Parcel) =>
  first.skuOrder.source === 2 && !second ? 2 : 1;
