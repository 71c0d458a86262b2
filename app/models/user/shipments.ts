import { Toast } from 'app/components/kit/Toast';
import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import type { EffectsOf } from 'app/core/store/model';
import { messageOf } from 'app/onError';
import type { PlatformOrderQuery, ShipmentTrack, WaybillQuery } from 'app/records/shipment';
import { getChannelInfo, getExpressInfo, getExpressTop } from 'app/services/express';

export interface ShipmentActions {
  'user/getExpressTop': Action;
  'user/getExpressInfo': Action<{ payload: WaybillQuery }>;
  /** Answers the order's shipments; nothing when they can't be had, which the person has been told. */
  'user/getChannelInfo': Action<{ payload: PlatformOrderQuery }, ShipmentTrack[] | undefined>;
}

export const shipmentEffects: EffectsOf<ShipmentActions> = {
  *getExpressTop() {
    const expressTop = (yield* call(getExpressTop)) || null;
    yield* put({ type: 'user/success', payload: { expressTop } });
  },

  *getExpressInfo({ payload: { shipmentCorpCode, shipmentSerialNo } }) {
    const expressInfo = yield* call(getExpressInfo, { shipmentCorpCode, shipmentSerialNo });
    yield* put({ type: 'user/success', payload: { expressInfo } });
  },

  *getChannelInfo({ payload: { platform, orderId } }) {
    try {
      const channelInfo = yield* call(getChannelInfo, { platform, orderId });
      yield* put({ type: 'user/success', payload: { channelInfo } });
      return channelInfo;
    } catch (failure) {
      Toast.info(messageOf(failure));
      return undefined;
    }
  },
};
