import type { Action } from 'app/core/store/action';
import { createModel } from 'app/core/store/model';

export interface CameraState {
  /** The route key of the one screen that may read codes now. */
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
