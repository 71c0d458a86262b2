import { isForEmployeesOnly, needsLogin, needsReportAccess } from 'app/core/navigation/pageRegistry';
import { isTrue } from 'app/core/parse';
import type { AppStore } from 'app/core/store/createApp';
import { withTimeout } from 'app/core/withTimeout';
import { isEmployee } from 'app/domain/person/roles';
import type { RouteName } from 'app/pages/index';

/**
 * How long startup waits for the login check. Longer for screens that need a login, because otherwise the home tab
 * would appear before them.
 */
const getLoginTimeout = (routeName: RouteName) => (needsLogin(routeName) ? 10_000 : 3000);

/**
 * Whether a page load may open the screen. Some screens are only for employees, others only for users with access to
 * reports. Waits for the login check if the result depends on the user, or if `isPersonal` is true: the history entry
 * to restore then belongs to a logged-in user.
 */
export async function canStartAt(
  routeName: RouteName,
  isPersonal: boolean,
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
): Promise<boolean> {
  const waitFor = (request: () => Promise<unknown>) =>
    withTimeout(getLoginTimeout(routeName), request).catch(() => {});
  if (isPersonal || needsLogin(routeName)) await waitFor(() => dispatch({ type: 'user/isLogin' }));
  if (!isForEmployeesOnly(routeName) && !needsReportAccess(routeName)) return true;
  if (getState().user.isLogin) await waitFor(() => dispatch({ type: 'user/getUserLevel' }));
  const { extra = {} } = getState().user.loginInfo;
  return isForEmployeesOnly(routeName) ? isEmployee(extra) : isTrue(extra.isReportAppUser);
}
