import { createModel } from 'app/core/store/model';

export type RetailerState = Record<never, never>;
export type RetailerActions = Record<never, never>;

export const retailer = createModel({
  namespace: 'retailer',
  state: {},
});
