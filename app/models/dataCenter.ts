import { createModel } from 'app/core/store/model';

export type DataCenterState = Record<never, never>;
export type DataCenterActions = Record<never, never>;

export const dataCenter = createModel({
  namespace: 'dataCenter',
  state: {},
});
