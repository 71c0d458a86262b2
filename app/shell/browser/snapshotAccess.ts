import { sameId } from 'app/core/id';
import { isLoginScreen, needsLogin } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import type { RootState } from 'app/models/index';
import type { StackSnapshot } from './historyEntry';

/** Whoever is here now; the pages of the history may be somebody else's. */
type CurrentUser = Pick<RootState['user'], 'isLogin' | 'ownerId'>;

export const isOwnedBy = ({ ownerId }: StackSnapshot, user: CurrentUser) =>
  ownerId === '' || sameId(ownerId, user.ownerId);

export const isAccessibleTo = ({ stack }: Pick<StackSnapshot, 'stack'>, { isLogin }: CurrentUser) =>
  isLogin || !needsLogin(getCurrentScreen(stack).routeName);

/** The login lies behind whoever is logged in, and a member's pages behind whoever has logged out. */
export const isObsoleteFor = (visit: Pick<StackSnapshot, 'stack'>, user: CurrentUser) =>
  user.isLogin ? isLoginScreen(getCurrentScreen(visit.stack).routeName) : !isAccessibleTo(visit, user);
