import { platformName } from 'app/core/settings';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { bindDeviceToken } from 'app/services/push';

export interface PushState {
  /** The notification that was received last, and when. */
  event: object;
  timeStamp: number;
  /** ID of the device at the push service; empty until it is registered there. */
  deviceToken: string;
  deviceType: string;
}

export interface PushActions {
  /** Restores the token from the device's storage when the app starts. */
  'push/initDeviceToken': Action;
  /**
   * Stores a new token from the push service. If the user is logged in, links it to the account, so that their
   * notifications are sent to this device.
   */
  'push/bindDeviceToken': Action<{ payload: { deviceToken: string } }>;
  'push/receiveRemote': Action<{ payload: { event: object } }>;
  'push/querySuccess': Action<{ payload: Partial<PushState> }>;
}

export const push = createModel({
  namespace: 'push',
  state: { event: {}, timeStamp: 0, deviceToken: '', deviceType: platformName },
  reducers: {
    receiveRemote: (state, { payload: { event } }) => ({ ...state, event, timeStamp: Date.now() }),
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *initDeviceToken() {
      const deviceToken = yield* call(() => getStore('deviceToken'));
      yield* put({ type: 'push/querySuccess', payload: { deviceToken } });
    },

    *bindDeviceToken({ payload: { deviceToken } }) {
      yield* put({ type: 'push/querySuccess', payload: { deviceToken } });
      void setStore('deviceToken', deviceToken);
      const { isLogin } = yield* select(({ user }) => user);
      if (isLogin && deviceToken) yield* call(bindDeviceToken, { deviceToken, deviceType: platformName });
    },
  },
  keepOnAccountChange: ['deviceToken', 'deviceType'],
});
