import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';

export interface CameraState {
  /** Route key of the only screen that may scan QR codes now. */
  canCameraQR: string;
}

export interface CameraActions {
  'camera/setCanCameraQR': Action<{ payload: { screenKey: string } }>;
}

export const camera = createModel({
  namespace: 'camera',
  state: { canCameraQR: '' },
  reducers: {
    setCanCameraQR: (_, { payload }) => ({ canCameraQR: payload.screenKey }),
  },
  keepOnAccountChange: 'all',
});
