import { openRoute } from 'app/core/navigation/actions';
import type { NavigationState } from 'app/core/navigation/state';
import type { ParamsOf } from 'app/pages';
import { initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import { lastPayment } from './pendingPayments';
import { urlToScreen } from './screenUrl';

/**
 * The cashier as the buyer left it to pay elsewhere. Of other addresses the orders alone count: what is to be paid the mall
 * says, and a code that nobody here has asked for pays nothing.
 */
async function asItWasLeft({ orderIds, unproven, code }: ParamsOf<'Cashier'>): Promise<ParamsOf<'Cashier'>> {
  const left = await lastPayment(orderIds);
  return left ? { unproven, code, ...left.params } : { orderIds, unproven };
}

/** The screen of an address over the first tab, where its back arrow leads. */
export async function stackAtArrival(address: string): Promise<NavigationState> {
  const { routeName, params } = urlToScreen(address);
  const complete = routeName === 'Cashier' ? await asItWasLeft(params as ParamsOf<'Cashier'>) : params;
  return routerReducer(initialNavigation, openRoute(routeName, complete));
}
