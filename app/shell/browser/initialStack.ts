import { openRoute } from 'app/core/navigation/actions';
import type { NavigationState } from 'app/core/navigation/state';
import type { ParamsOf } from 'app/pages/index';
import { initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import { findPendingPayment } from './pendingPayments';
import { urlToScreen } from './screenUrl';

/**
 * The cashier as the buyer left it to pay elsewhere. Of other addresses the orders alone count: what is to be paid the mall
 * says, and a code that nobody here has asked for pays nothing.
 */
async function restoreCashierParams({
  orderIds,
  claimedResult,
  code,
}: ParamsOf<'Cashier'>): Promise<ParamsOf<'Cashier'>> {
  const pending = await findPendingPayment(orderIds);
  return pending ? { claimedResult, code, ...pending.params } : { orderIds, claimedResult };
}

/** The screen of an address over the first tab, where its back arrow leads. */
export async function getInitialStack(url: string): Promise<NavigationState> {
  const { routeName, params } = urlToScreen(url);
  const complete =
    routeName === 'Cashier' ? await restoreCashierParams(params as ParamsOf<'Cashier'>) : params;
  return routerReducer(initialNavigation, openRoute(routeName, complete));
}
