import { platformName } from 'app/core/settings';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { bindDeviceToken } from 'app/services/push';

export interface PushState {
  /** The last notification, and when it came. */
  event: object;
  timeStamp: number;
  /** The push service's name for the device; empty as long as it isn't registered there. */
  deviceToken: string;
  deviceType: string;
}

export interface PushActions {
  /** Knows the device again after a restart. */
  'push/initDeviceToken': Action;
  /** The push service has named the device; a logged-in user's notifications come here from now on. */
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
