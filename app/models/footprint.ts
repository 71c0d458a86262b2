import { createModel } from 'app/core/store/model';

export type FootprintState = Record<never, never>;
export type FootprintActions = Record<never, never>;

export const footprint = createModel({
  namespace: 'footprint',
  state: {},
});
