import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import type { PlatformOrderQuery, ShipmentTrack, WaybillQuery } from 'app/records/shipment';
import { getChannelInfo, getExpressInfo, getExpressTop } from 'app/services/express';

export interface ShipmentActions {
  'user/getExpressTop': Action;
  /** Answers a record without fields when nobody knows the waybill. */
  'user/getExpressInfo': Action<{ payload: WaybillQuery }, ShipmentTrack>;
  'user/getChannelInfo': Action<{ payload: PlatformOrderQuery }, ShipmentTrack[]>;
}

export const shipmentEffects: EffectsOf<ShipmentActions> = {
  *getExpressTop() {
    const expressTop = (yield* call(getExpressTop)) || null;
    yield* put({ type: 'user/success', payload: { expressTop } });
  },
  *getExpressInfo({ payload: { shipmentCorpCode, shipmentSerialNo } }) {
    return yield* call(getExpressInfo, { shipmentCorpCode, shipmentSerialNo });
  },
  *getChannelInfo({ payload: { platform, orderId } }) {
    return yield* call(getChannelInfo, { platform, orderId });
  },
};
