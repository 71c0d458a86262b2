import { createModel } from 'app/core/store/model';

export type DesignState = Record<never, never>;
export type DesignActions = Record<never, never>;

export const design = createModel({
  namespace: 'design',
  state: {},
});
