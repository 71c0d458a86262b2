import { openRoute } from 'app/core/navigation/actions';
import type { NavigationState } from 'app/core/navigation/state';
import type { ParamsOf } from 'app/pages/index';
import { initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import { findPendingPayment } from './pendingPayments';
import { urlToScreen } from './screenUrl';

/**
 * Restores the params with which the buyer left the cashier to pay elsewhere. Without such a payment, only the order
 * IDs and the claimed result are taken from the URL: the server knows the amount, and a payment code that this browser
 * didn't request must not be used.
 */
async function restoreCashierParams({
  orderIds,
  claimedResult,
  code,
}: ParamsOf<'Cashier'>): Promise<ParamsOf<'Cashier'>> {
  const pending = await findPendingPayment(orderIds);
  return pending ? { claimedResult, code, ...pending.params } : { orderIds, claimedResult };
}

/** The stack for the URL of a page load. Unlike `getStackForUrl`, it also restores the cashier after a payment. */
export async function getInitialStack(url: string): Promise<NavigationState> {
  const { routeName, params } = urlToScreen(url);
  const complete =
    routeName === 'Cashier' ? await restoreCashierParams(params as ParamsOf<'Cashier'>) : params;
  return routerReducer(initialNavigation, openRoute(routeName, complete));
}
