import { createModel } from 'app/core/store/model';

export type SeoState = Record<never, never>;

export const seo = createModel({
  namespace: 'seo',
  state: {},
});
