import { createModel } from 'app/core/store/model';

export interface PushState {
  /** The push service's name for the device; empty as long as it isn't registered there. */
  deviceToken: string;
  deviceType: string;
}

export const push = createModel({
  namespace: 'push',
  state: { deviceToken: '', deviceType: 'android' },
});
