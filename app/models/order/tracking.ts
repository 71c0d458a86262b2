import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { ExpressRoute, InstallOrder } from 'app/domain/shipment';
import { groupShipments, type ShipmentGroup } from 'app/domain/shipment/groups';
import {
  type ExpressQuery,
  getExpressRoute,
  getOrderExpress,
  getOrderInstallInfo,
  type InstallQuery,
} from 'app/services/express';

/**
 * The results are returned to the screen and not stored, so that a screen can't show the shipments of another order.
 */
export interface OrderTrackingActions {
  'order/getOrderExpressInstallDetail': Action<{ payload: { orderId: Id } }, ShipmentGroup[]>;
  'order/getOrderInstallInfo': Action<{ payload: InstallQuery }, InstallOrder[]>;
  /** Loads the tracking history of a parcel, for example by its tracking number. */
  'order/getExpressInfo': Action<{ payload: ExpressQuery }, ExpressRoute>;
}

export const orderTrackingEffects: EffectsOf<OrderTrackingActions> = {
  *getOrderExpressInstallDetail({ payload: { orderId } }) {
    return groupShipments(yield* call(getOrderExpress, orderId));
  },
  getOrderInstallInfo: ({ payload }) => call(getOrderInstallInfo, payload),
  getExpressInfo: ({ payload }) => call(getExpressRoute, payload),
};
