import { createModel } from 'app/core/store/model';

export type AuthState = Record<never, never>;
export type AuthActions = Record<never, never>;

export const auth = createModel({
  namespace: 'auth',
  state: {},
});
