import { createModel } from 'app/core/store/model';

export type QuizState = Record<never, never>;
export type QuizActions = Record<never, never>;

export const quiz = createModel({
  namespace: 'quiz',
  state: {},
});
