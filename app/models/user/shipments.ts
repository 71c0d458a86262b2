import { getStore, setStore } from 'app/core/storage/deviceStore';
import { cancelIfAccountChanged } from 'app/core/store/account';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { ExpressTop, PlatformOrderQuery, ShipmentTrack, WaybillQuery } from 'app/domain/shipment';
import { getChannelInfo, getExpressInfo, getExpressTop } from 'app/services/express';

export interface ShipmentActions {
  /** Until the answer comes, the parcel that was seen last keeps the place. */
  'user/getExpressTop': Action;
  /** Answers a record without fields when nobody knows the waybill. */
  'user/getExpressInfo': Action<{ payload: WaybillQuery }, ShipmentTrack>;
  'user/getChannelInfo': Action<{ payload: PlatformOrderQuery }, ShipmentTrack[]>;
}

function* loadParcel(): SagaGenerator {
  const expressTop = (yield* call(getExpressTop)) || null;
  yield* put({ type: 'user/success', payload: { expressTop } });
  yield* cancelIfAccountChanged();
  yield* call(setStore, 'expressTop', expressTop);
}

/** Whoever opens their own tab for the first time finds the parcel there: nothing makes room for it before their eyes. */
export function* preloadParcel(): SagaGenerator {
  if ((yield* call(getStore, 'expressTop')) !== '') return;
  try {
    yield* loadParcel();
  } catch {
    // The tab asks by itself.
  }
}

export const shipmentEffects: EffectsOf<ShipmentActions> = {
  *getExpressTop() {
    const isShown = yield* select(({ user }) => user.expressTop !== null);
    const storedParcel = isShown ? undefined : yield* call(getStore<ExpressTop | null>, 'expressTop');
    if (storedParcel) yield* put({ type: 'user/success', payload: { expressTop: storedParcel } });
    yield* loadParcel();
  },
  getExpressInfo: ({ payload: { shipmentCorpCode, shipmentSerialNo } }) =>
    call(getExpressInfo, { shipmentCorpCode, shipmentSerialNo }),
  getChannelInfo: ({ payload: { platform, orderId } }) => call(getChannelInfo, { platform, orderId }),
};
