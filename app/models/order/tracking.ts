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

/** Each answers its screen and stores nothing: no order's parcels can stand under another one. */
export interface OrderTrackingActions {
  'order/getOrderExpressInstallDetail': Action<{ payload: { orderId: Id } }, ShipmentGroup[]>;
  'order/getOrderInstallInfo': Action<{ payload: InstallQuery }, InstallOrder[]>;
  /** Where one waybill of any order is. */
  'order/getExpressInfo': Action<{ payload: ExpressQuery }, ExpressRoute>;
}

export const orderTrackingEffects: EffectsOf<OrderTrackingActions> = {
  *getOrderExpressInstallDetail({ payload: { orderId } }) {
    return groupShipments(yield* call(getOrderExpress, orderId));
  },
  getOrderInstallInfo: ({ payload }) => call(getOrderInstallInfo, payload),
  getExpressInfo: ({ payload }) => call(getExpressRoute, payload),
};
