import { createModel } from 'app/core/store/model';

export type MaterialState = Record<never, never>;
export type MaterialActions = Record<never, never>;

export const material = createModel({
  namespace: 'material',
  state: {},
});
