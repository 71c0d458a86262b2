import { isForEmployeesOnly, needsLogin, needsReportAccess } from 'app/core/navigation/pageRegistry';
import { isTrue } from 'app/core/parse';
import type { AppStore } from 'app/core/store/createApp';
import { withTimeout } from 'app/core/withTimeout';
import { isEmployee } from 'app/domain/person/roles';
import type { RouteName } from 'app/pages/index';

/** So long the first drawing waits to hear who is here: a member's page would give way to the first tab meanwhile. */
const getLoginTimeout = (routeName: RouteName) => (needsLogin(routeName) ? 10_000 : 3000);

/**
 * Whether a visit may begin on the screen: the pages of employees and of reports are theirs alone. Answers once it is
 * known who is here, if that matters.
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
