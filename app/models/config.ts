import { createModel } from 'app/core/store/model';

export type ConfigState = Record<never, never>;
export type ConfigActions = Record<never, never>;

export const config = createModel({
  namespace: 'config',
  state: {},
});
