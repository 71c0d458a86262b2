import { sameId } from 'app/core/id';
import { isLoginScreen, needsLogin } from 'app/core/navigation/loginRoutes';
import { getCurrentScreen } from 'app/core/navigation/state';
import type { RootState } from 'app/models';
import type { RouteName } from 'app/pages';
import { merchantGate } from 'app/records/person/roles';
import type { Visit } from './entry';

/** Whoever is here now; the pages of the history may be somebody else's. */
type Visitor = Pick<RootState['user'], 'isLogin' | 'ownerId' | 'loginInfo'>;

export const isOwn = ({ ownerId }: Visit, visitor: Visitor) =>
  ownerId === '' || sameId(ownerId, visitor.ownerId);

export const isOpenTo = ({ stack }: Pick<Visit, 'stack'>, { isLogin }: Visitor) =>
  isLogin || !needsLogin(getCurrentScreen(stack).routeName);

/** Where a new shop's owner is kept until it runs. Whoever has got past it would be logged out by leaving it. */
const isPassedGate = (routeName: RouteName, { loginInfo }: Visitor) =>
  routeName === 'InformationMaintenance' && !merchantGate(loginInfo.extra ?? {});

/** The login lies behind whoever is logged in, and a member's pages behind whoever has logged out. */
export function isOver(visit: Visit, visitor: Visitor): boolean {
  if (!visitor.isLogin) return !isOpenTo(visit, visitor);
  const { routeName } = getCurrentScreen(visit.stack);
  return isLoginScreen(routeName) || isPassedGate(routeName, visitor);
}
