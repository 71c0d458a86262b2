import { createModel } from 'app/core/store/model';

export type MallState = Record<never, never>;
export type MallActions = Record<never, never>;

export const mall = createModel({
  namespace: 'mall',
  state: {},
});
