import { createModel } from 'app/core/store/model';

export type CameraState = Record<never, never>;

export const camera = createModel({
  namespace: 'camera',
  state: {},
});
