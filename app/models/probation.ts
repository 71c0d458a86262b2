import { createModel } from 'app/core/store/model';

export type ProbationState = Record<never, never>;
export type ProbationActions = Record<never, never>;

export const probation = createModel({
  namespace: 'probation',
  state: {},
});
