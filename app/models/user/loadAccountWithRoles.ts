import { putAndWait, select } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import type { UserState } from './state';

/**
 * Returns the user's account once its roles are known. Use this in effects that depend on a role, because a link may
 * open their screen before that.
 */
export function* loadAccountWithRoles(): SagaGenerator<UserState> {
  const isLogin = yield* putAndWait({ type: 'user/checkLogin' });
  const isKnown = yield* select(({ user }) => user.isBuildState);
  if (isLogin && !isKnown) yield* putAndWait({ type: 'user/getUserInfo' });
  return yield* select(({ user }) => user);
}
