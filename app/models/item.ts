import { createModel } from 'app/core/store/model';

export type ItemState = Record<never, never>;

export const item = createModel({
  namespace: 'item',
  state: {},
});
