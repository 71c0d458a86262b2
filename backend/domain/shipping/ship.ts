/*
 * Creates parcels for paid orders and works out how many pieces of each line may still be sent.
 * `getUnsentQuantities` derives this anew from the order, its parcels and its after-sales, so no
 * counter has to be kept in step. `shipOrder` uses it both as the default and as the upper limit,
 * and `shipLine` narrows it to one line and its gifts before handing over.
 */
import { HttpError } from '../../httpError';
import type { BackendState } from '../../state';
import { getAfterSaleStage } from '../afterSales/afterSaleStage';
import { getAfterSales, getNextId, getParcels } from '../ledger';
import type { Order, OrderLine } from '../orders/order';
import { assertAllowed, getLinePermissions } from '../orders/permissions';
import { countReturned, getOrderProgress, needsParcel } from '../orders/progress';
import type { LineQuantities, Parcel } from './parcel';

const PARCEL_IDS = 600_001;

const reject = (message: string): never => {
  throw new HttpError(400, message);
};

/** The warehouse has started to pack, so the buyer can't change the delivery address any more. */
export function markAsPicked(state: BackendState, order: Order) {
  // Keeps the first time if the order is marked twice.
  order.timestamps.picked ??= state.now();
}

export type Waybill = Partial<Pick<Parcel, 'carrier' | 'number' | 'remark'>>;

/** Ships the given pieces, by default everything that hasn't been shipped. */
export function shipOrder(
  state: BackendState,
  order: Order,
  pieces = getUnsentQuantities(state, order),
  waybill: Waybill = {},
): Parcel {
  if (!getOrderProgress(state, order).paidAt) reject('订单尚未付款，不能发货');
  // The limit applies to `pieces` from callers as well as to the default. A line that isn't in
  // `left` counts as 0, so asking for it is refused.
  const left = getUnsentQuantities(state, order);
  const requested = Object.entries(pieces).filter(([, quantity]) => quantity > 0);
  if (!requested.length || requested.some(([id, quantity]) => quantity > (left[Number(id)] ?? 0)))
    reject('没有可发货的商品');
  const parcel: Parcel = {
    id: getNextId(state.ledger.parcels, PARCEL_IDS),
    orderId: order.id,
    sentAt: state.now(),
    quantities: Object.fromEntries(requested),
    ...waybill,
  };
  state.ledger.parcels.push(parcel);
  return parcel;
}

function getUnsentQuantities(state: BackendState, order: Order): LineQuantities {
  const parcels = getParcels(state.ledger, order.id);
  // An undecided request of type 1 holds its lines back, and gifts along with their parent line,
  // since the request is searched for the parent's ID.
  const requested = getAfterSales(state.ledger, order.id).filter(
    (one) => getAfterSaleStage(one) === 'requested' && one.type === 1,
  );
  // Two kettles, none returned and one in an earlier parcel, leave 2 - 0 - 1 = 1.
  const left = (line: OrderLine) =>
    requested.some(({ quantities }) => (line.parentLineId ?? line.id) in quantities)
      ? 0
      : line.quantity -
        countReturned(state, order, line) -
        parcels.reduce((sum, { quantities }) => sum + (quantities[line.id] ?? 0), 0);
  // Lines without pieces left are dropped, so a fully shipped order gives an empty object, which
  // `shipOrder` rejects.
  return Object.fromEntries(
    order.lines
      .filter((line) => needsParcel(state, line) && left(line) > 0)
      .map((line) => [line.id, left(line)]),
  );
}

/** Ships an order line with its gifts, as the seller. */
export function shipLine(state: BackendState, order: Order, line: OrderLine) {
  assertAllowed(getLinePermissions(state, order, line), 'ship', 'seller');
  const left = getUnsentQuantities(state, order);
  const together = order.lines.filter(
    ({ id, parentLineId }) => (id === line.id || parentLineId === line.id) && left[id],
  );
  shipOrder(state, order, Object.fromEntries(together.map(({ id }) => [id, left[id]])));
}
