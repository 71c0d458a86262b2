import { browserWindow } from 'app/core/browserWindow';
import { onPageRestore } from 'app/core/device/onPageRestore';
import { isSafari } from 'app/core/edition';
import { setParams } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { PaymentRedirectParams } from 'app/domain/payment';
import { routerReducer } from 'app/shell/navigation/routerReducer';
import { getEntryNumber, MAX_HISTORY_LENGTH } from './historyEntry';
import { moveInHistory, queueHistoryStep } from './historyQueue';
import { safeSessionStorage } from './safeSessionStorage';

const ordersToPay = '/order-list?activeTabIndex=1';

const START_LENGTH_KEY = 'trip';
const RETURN_PARAMS_KEY = 'word';

/** How many history entries the pages of a payment provider may add. */
const PROVIDER_ENTRIES = 10;

/**
 * How long to wait for `beforeunload`, which tells that the browser is leaving the page, even if the next one loads
 * slowly. Safari on iPhones doesn't fire it, so there the next page has to load within this time.
 */
const TIMEOUT_MS = isSafari ? 10_000 : 2000;

/** Deletes the history entries after this one by adding a copy of it. */
function dropForwardEntries() {
  const { history } = browserWindow;
  history.pushState(history.state, '');
}

/**
 * Makes room in a history that is nearly full, by moving the cashier to an earlier entry. Once it is full,
 * `history.length` no longer grows, and `returnFromPayment` couldn't calculate how far to go back.
 */
async function reserveHistoryEntries() {
  const { history, location } = browserWindow;
  const number = getEntryNumber() - PROVIDER_ENTRIES;
  if (history.length <= MAX_HISTORY_LENGTH - PROVIDER_ENTRIES || number < 0) return;
  const [historyState, url] = [history.state, location.href];
  await moveInHistory(-1 - PROVIDER_ENTRIES);
  history.replaceState({ ...historyState, number }, '', url);
  dropForwardEntries();
}

/** If the user has stopped the page load, they can try again after this time. */
const LEAVE_TIMEOUT_MS = 10_000;

/**
 * Leaves the cashier for a page that redirects back to it, such as a payment provider's. Resolves when the browser has
 * left or the user has gone back, so that a button that waits for it can't start a second payment.
 */
export const leaveForPayment = (url: string) =>
  new Promise<void>((resolve) => {
    queueHistoryStep(async () => {
      dropForwardEntries();
      await reserveHistoryEntries();
      // No entries follow this one, so the length is also the position from which the user leaves.
      safeSessionStorage.write(START_LENGTH_KEY, browserWindow.history.length);
      browserWindow.location.replace(url);
      for (const event of ['pagehide', 'popstate'])
        browserWindow.addEventListener(event, () => resolve(), { once: true });
      setTimeout(resolve, LEAVE_TIMEOUT_MS);
    });
  });

/**
 * Goes to another entry of the history. Resolves to false if the browser stays on this page, and to true if the user
 * returns to it later from the back/forward cache.
 */
const leavePage = (steps: number) =>
  new Promise<boolean>((resolve) => {
    const timer = setTimeout(() => {
      browserWindow.stop();
      resolve(false);
    }, TIMEOUT_MS);
    browserWindow.addEventListener('beforeunload', () => clearTimeout(timer), { once: true });
    onPageRestore(() => {
      clearTimeout(timer);
      resolve(true);
    });
    // Add the `beforeunload` listener before this call, because browsers ignore one that is added during a navigation.
    browserWindow.history.go(steps);
  });

/**
 * Call this on the page to which the payment provider has redirected. It stores the result for the cashier and goes
 * back to the history entry from which the user left, so that the back button never leads to the provider's pages. If
 * the user goes forward again, this page shows the order list. Resolves to false if that entry can't be found, for
 * example in a duplicated tab; then open the cashier here.
 */
export async function returnFromPayment({ claimedResult, code }: PaymentRedirectParams): Promise<boolean> {
  const startLength = safeSessionStorage.read<number>(START_LENGTH_KEY);
  // Remove it now, so that a later visit or a duplicated tab isn't mistaken for a return from the payment provider.
  safeSessionStorage.remove(START_LENGTH_KEY);
  const { history } = browserWindow;
  if (!startLength || !(claimedResult || code) || history.length >= MAX_HISTORY_LENGTH) return false;
  const steps = startLength - 1 - history.length;
  if (steps >= 0) return false;
  const returnParams: PaymentRedirectParams = { claimedResult, code };
  safeSessionStorage.write(RETURN_PARAMS_KEY, returnParams);
  // If the user goes forward to this entry again, show the orders instead of reporting the result twice.
  history.replaceState(null, '', ordersToPay);
  return leavePage(steps);
}

export const hasPaymentParams = () => safeSessionStorage.read(RETURN_PARAMS_KEY) !== undefined;

/** Deletes the provider's pages, which follow the cashier in the history. */
const dropProviderPages = () =>
  queueHistoryStep(async () => {
    dropForwardEntries();
    await moveInHistory(-1);
  });

/** Adds the result of the payment to the params of the cashier, if that is the current screen. */
export function withPaymentParams(stack: NavigationState): NavigationState {
  const { routeName, key } = getCurrentScreen(stack);
  const returnParams = safeSessionStorage.read<PaymentRedirectParams>(RETURN_PARAMS_KEY);
  safeSessionStorage.remove(RETURN_PARAMS_KEY);
  if (!returnParams || routeName !== 'Cashier') return stack;
  // Wait for a click, because browsers skip history entries that were added before the user has touched the page.
  window.addEventListener('click', dropProviderPages, { capture: true, once: true });
  return routerReducer(stack, setParams(key, returnParams));
}
