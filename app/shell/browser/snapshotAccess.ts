import { sameId } from 'app/core/id';
import { isLoginScreen, needsLogin } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen } from 'app/core/navigation/state';
import type { RootState } from 'app/models/index';
import type { StackSnapshot } from './historyEntry';

/** The current user. History entries may belong to someone else. */
type CurrentUser = Pick<RootState['user'], 'isLogin' | 'ownerId'>;

export const isOwnedBy = ({ ownerId }: StackSnapshot, user: CurrentUser) =>
  ownerId === '' || sameId(ownerId, user.ownerId);

export const isAccessibleTo = ({ stack }: Pick<StackSnapshot, 'stack'>, { isLogin }: CurrentUser) =>
  isLogin || !needsLogin(getCurrentScreen(stack).routeName);

/**
 * Whether to skip a history entry when going back: a login screen after the login, or a screen that needs a login after
 * the logout.
 */
export const isObsoleteFor = (visit: Pick<StackSnapshot, 'stack'>, user: CurrentUser) =>
  user.isLogin ? isLoginScreen(getCurrentScreen(visit.stack).routeName) : !isAccessibleTo(visit, user);
