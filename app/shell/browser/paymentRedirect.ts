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

/** A trip may add as many. */
const PROVIDER_ENTRIES = 10;

/** A page is told at once that it is about to be left, however long the next one takes. Only on an iPhone it isn't. */
const TIMEOUT_MS = isSafari ? 10_000 : 2000;

/** A copy of this page takes the place of what lay ahead of it. */
function dropForwardEntries() {
  const { history } = browserWindow;
  history.pushState(history.state, '');
}

/** A full history's length tells no place in it: before it is full, the cashier takes the place of an earlier page. */
async function reserveHistoryEntries() {
  const { history, location } = browserWindow;
  const number = getEntryNumber() - PROVIDER_ENTRIES;
  if (history.length <= MAX_HISTORY_LENGTH - PROVIDER_ENTRIES || number < 0) return;
  const [historyState, url] = [history.state, location.href];
  await moveInHistory(-1 - PROVIDER_ENTRIES);
  history.replaceState({ ...historyState, number }, '', url);
  dropForwardEntries();
}

/** Whoever has stopped the browser can set out again after that. */
const LEAVE_TIMEOUT_MS = 10_000;

/**
 * Leaves the cashier for a page that leads back to it, as a payment's provider. On a slow line that takes a while: it ends
 * only then, or with a step back, so that nobody sets out twice.
 */
export const leaveForPayment = (url: string) =>
  new Promise<void>((resolve) => {
    queueHistoryStep(async () => {
      dropForwardEntries();
      await reserveHistoryEntries();
      // Nothing lies ahead: so this tells where the trip begins.
      safeSessionStorage.write(START_LENGTH_KEY, browserWindow.history.length);
      browserWindow.location.replace(url);
      for (const event of ['pagehide', 'popstate'])
        browserWindow.addEventListener(event, () => resolve(), { once: true });
      setTimeout(resolve, LEAVE_TIMEOUT_MS);
    });
  });

/**
 * Goes to another page of the history; answers false where the browser stays, and true to whoever comes back to this page
 * as it was left.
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
    // Only now: a browser tells nobody who begins to listen later.
    browserWindow.history.go(steps);
  });

/**
 * The page to which a trip has led back hands over what was said there, and goes back to where the trip began: so nobody
 * gets to the pages outside by the back button. From then on it stands for the orders. It stays the cashier where the
 * beginning isn't to be found: in a copied tab, and in a history that is full.
 */
export async function returnFromPayment({ claimedResult, code }: PaymentRedirectParams): Promise<boolean> {
  const startLength = safeSessionStorage.read<number>(START_LENGTH_KEY);
  // Whoever opens the mall in another way is on no trip, or in a tab that got a copy of this.
  safeSessionStorage.remove(START_LENGTH_KEY);
  const { history } = browserWindow;
  if (!startLength || !(claimedResult || code) || history.length >= MAX_HISTORY_LENGTH) return false;
  const steps = startLength - 1 - history.length;
  if (steps >= 0) return false;
  const returnParams: PaymentRedirectParams = { claimedResult, code };
  safeSessionStorage.write(RETURN_PARAMS_KEY, returnParams);
  // Whoever goes forward again finds the orders here, and says nothing twice.
  history.replaceState(null, '', ordersToPay);
  return leavePage(steps);
}

export const hasPaymentParams = () => safeSessionStorage.read(RETURN_PARAMS_KEY) !== undefined;

/** Ahead of the cashier lie the pages outside. */
const dropProviderPages = () =>
  queueHistoryStep(async () => {
    dropForwardEntries();
    await moveInHistory(-1);
  });

/** The cashier from which a trip began, with what was said there. */
export function withPaymentParams(stack: NavigationState): NavigationState {
  const { routeName, key } = getCurrentScreen(stack);
  const returnParams = safeSessionStorage.read<PaymentRedirectParams>(RETURN_PARAMS_KEY);
  safeSessionStorage.remove(RETURN_PARAMS_KEY);
  if (!returnParams || routeName !== 'Cashier') return stack;
  // Browsers pass over what is laid into the history before anybody has touched the page.
  window.addEventListener('click', dropProviderPages, { capture: true, once: true });
  return routerReducer(stack, setParams(key, returnParams));
}
