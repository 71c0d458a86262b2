import { putAndWait, select } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import type { UserState } from './state';

/** Who is here, for a question that depends on their role: a link may open its screen before the roles are known. */
export function* loadAccountWithRoles(): SagaGenerator<UserState> {
  const isLogin = yield* putAndWait({ type: 'user/checkLogin' });
  const isKnown = yield* select(({ user }) => user.isBuildState);
  if (isLogin && !isKnown) yield* putAndWait({ type: 'user/getUserInfo' });
  return yield* select(({ user }) => user);
}
