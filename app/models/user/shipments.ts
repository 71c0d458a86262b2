import { getStore, setStore } from 'app/core/storage/deviceStore';
import type { Action } from 'app/core/store/action';
import { cancelIfAccountChanged } from 'app/core/store/effectOrigin';
import { call, put, select } from 'app/core/store/effects';
import type { EffectsOf, SagaGenerator } from 'app/core/store/model';
import type { ExpressTop, PlatformOrderQuery, ShipmentTrack, WaybillQuery } from 'app/domain/shipment';
import { getChannelInfo, getExpressInfo, getExpressTop } from 'app/services/express';

export interface ShipmentActions {
  /** Loads the latest shipment. While it loads, the state contains the one from the device's storage. */
  'user/getExpressTop': Action;
  /** Tracks a parcel. Resolves to an empty object if the tracking number is unknown. */
  'user/getExpressInfo': Action<{ payload: WaybillQuery }, ShipmentTrack>;
  'user/getChannelInfo': Action<{ payload: PlatformOrderQuery }, ShipmentTrack[]>;
}

function* loadParcel(): SagaGenerator {
  const expressTop = (yield* call(getExpressTop)) || null;
  yield* put({ type: 'user/success', payload: { expressTop } });
  yield* cancelIfAccountChanged();
  yield* call(setStore, 'expressTop', expressTop);
}

/** Loads the latest shipment before the Me tab is opened for the first time, to avoid a layout shift there. */
export function* preloadParcel(): SagaGenerator {
  if ((yield* call(getStore, 'expressTop')) !== '') return;
  try {
    yield* loadParcel();
  } catch {
    // Ignore errors, because the Me tab loads it again.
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
