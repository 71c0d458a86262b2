import { createModel } from 'app/core/store/model';

export type SearchState = Record<never, never>;

export const search = createModel({
  namespace: 'search',
  state: {},
});
