import { createModel } from 'app/core/store/model';

export type ShareState = Record<never, never>;

export const share = createModel({
  namespace: 'share',
  state: {},
});
