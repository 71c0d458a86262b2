import { createModel } from 'app/core/store/model';

export type ArticleState = Record<never, never>;
export type ArticleActions = Record<never, never>;

export const article = createModel({
  namespace: 'article',
  state: {},
});
