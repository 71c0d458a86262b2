import { createModel } from 'app/core/store/model';

export type PageState = Record<never, never>;

export const page = createModel({
  namespace: 'page',
  state: {},
});
