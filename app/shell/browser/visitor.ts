import { sameId } from 'app/core/id';
import { isLoginScreen, needsLogin } from 'app/core/navigation/pages';
import { getCurrentScreen } from 'app/core/navigation/state';
import type { RootState } from 'app/models';
import type { Visit } from './entry';

/** Whoever is here now; the pages of the history may be somebody else's. */
type Visitor = Pick<RootState['user'], 'isLogin' | 'ownerId'>;

export const isOwn = ({ ownerId }: Visit, visitor: Visitor) =>
  ownerId === '' || sameId(ownerId, visitor.ownerId);

export const isOpenTo = ({ stack }: Pick<Visit, 'stack'>, { isLogin }: Visitor) =>
  isLogin || !needsLogin(getCurrentScreen(stack).routeName);

/** The login lies behind whoever is logged in, and a member's pages behind whoever has logged out. */
export const isOver = (visit: Pick<Visit, 'stack'>, visitor: Visitor) =>
  visitor.isLogin ? isLoginScreen(getCurrentScreen(visit.stack).routeName) : !isOpenTo(visit, visitor);
