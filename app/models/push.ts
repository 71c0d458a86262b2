import { createModel } from 'app/core/store/model';

export type PushState = Record<never, never>;

export const push = createModel({
  namespace: 'push',
  state: {},
});
