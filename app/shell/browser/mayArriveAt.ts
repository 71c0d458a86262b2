import { isForEmployees, isReport, needsLogin } from 'app/core/navigation/pages';
import { isTrue } from 'app/core/parse';
import type { AppStore } from 'app/core/store/createApp';
import { withTimeout } from 'app/core/withTimeout';
import type { RouteName } from 'app/pages';
import { isEmployee } from 'app/records/person/roles';

/** So long the first drawing waits to hear who is here: a member's page would give way to the first tab meanwhile. */
const patienceFor = (routeName: RouteName) => (needsLogin(routeName) ? 10_000 : 3000);

/**
 * Whether a visit may begin on the screen: the pages of employees and of reports are theirs alone. Answers once it is
 * known who is here, if that matters.
 */
export async function mayArriveAt(
  routeName: RouteName,
  isPersonal: boolean,
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
): Promise<boolean> {
  const hear = (ask: () => Promise<unknown>) => withTimeout(patienceFor(routeName), ask).catch(() => {});
  if (isPersonal || needsLogin(routeName)) await hear(() => dispatch({ type: 'user/isLogin' }));
  if (!isForEmployees(routeName) && !isReport(routeName)) return true;
  if (getState().user.isLogin) await hear(() => dispatch({ type: 'user/getUserLevel' }));
  const { extra = {} } = getState().user.loginInfo;
  return isForEmployees(routeName) ? isEmployee(extra) : isTrue(extra.isReportAppUser);
}
