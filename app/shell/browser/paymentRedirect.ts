import { browserWindow } from 'app/core/browserWindow';
import { onPageReturn } from 'app/core/device/onPageReturn';
import { isSafari } from 'app/core/edition';
import { setParams } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { PaymentRedirectParams } from 'app/records/payment';
import { routerReducer } from 'app/shell/navigation/routerReducer';
import { LONGEST_HISTORY, numberHere } from './entry';
import { go, inTurn } from './pageHistory';
import { safeSessionStorage } from './safeSessionStorage';

const ordersToPay = '/order-list?activeTabIndex=1';

const BEGIN = 'trip';
const WORD = 'word';

/** A trip may add as many. */
const TRIP_ENTRIES = 10;

/** A page is told at once that it is about to be left, however long the next one takes. Only on an iPhone it isn't. */
const TIMEOUT_MS = isSafari ? 10_000 : 2000;

/** A copy of this page takes the place of what lay ahead of it. */
function cutOffAhead() {
  const { history } = browserWindow;
  history.pushState(history.state, '');
}

/** A full history's length tells no place in it: before it is full, the cashier takes the place of an earlier page. */
async function makeRoom() {
  const { history, location } = browserWindow;
  const number = numberHere() - TRIP_ENTRIES;
  if (history.length <= LONGEST_HISTORY - TRIP_ENTRIES || number < 0) return;
  const [mark, address] = [history.state, location.href];
  await go(-1 - TRIP_ENTRIES);
  history.replaceState({ ...mark, number }, '', address);
  cutOffAhead();
}

/** Whoever has stopped the browser can set out again after that. */
const LEAVING_MS = 10_000;

/**
 * Leaves the cashier for a page that leads back to it, as a payment's provider. On a slow line that takes a while: it ends
 * only then, or with a step back, so that nobody sets out twice.
 */
export const leaveForPayment = (address: string) =>
  new Promise<void>((resolve) => {
    inTurn(async () => {
      cutOffAhead();
      await makeRoom();
      // Nothing lies ahead: so this tells where the trip begins.
      safeSessionStorage.write(BEGIN, browserWindow.history.length);
      browserWindow.location.replace(address);
      for (const event of ['pagehide', 'popstate'])
        browserWindow.addEventListener(event, () => resolve(), { once: true });
      setTimeout(resolve, LEAVING_MS);
    });
  });

/**
 * Goes to another page of the history; answers false where the browser stays, and true to whoever comes back to this page
 * as it was left.
 */
const leave = (steps: number) =>
  new Promise<boolean>((resolve) => {
    const timer = setTimeout(() => {
      browserWindow.stop();
      resolve(false);
    }, TIMEOUT_MS);
    browserWindow.addEventListener('beforeunload', () => clearTimeout(timer), { once: true });
    onPageReturn(() => {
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
export async function returnFromPayment({ unproven, code }: PaymentRedirectParams): Promise<boolean> {
  const begin = safeSessionStorage.read<number>(BEGIN);
  // Whoever opens the mall in another way is on no trip, or in a tab that got a copy of this.
  safeSessionStorage.remove(BEGIN);
  const { history } = browserWindow;
  if (!begin || !(unproven || code) || history.length >= LONGEST_HISTORY) return false;
  const steps = begin - 1 - history.length;
  if (steps >= 0) return false;
  safeSessionStorage.write(WORD, { unproven, code });
  // Whoever goes forward again finds the orders here, and says nothing twice.
  history.replaceState(null, '', ordersToPay);
  return leave(steps);
}

export const hasPaymentParams = () => safeSessionStorage.read(WORD) !== undefined;

/** Ahead of the cashier lie the pages outside. */
const forgetTrip = () =>
  inTurn(async () => {
    cutOffAhead();
    await go(-1);
  });

/** The cashier from which a trip began, with what was said there. */
export function withPaymentParams(stack: NavigationState): NavigationState {
  const { routeName, key } = getCurrentScreen(stack);
  const word = safeSessionStorage.read<PaymentRedirectParams>(WORD);
  safeSessionStorage.remove(WORD);
  if (!word || routeName !== 'Cashier') return stack;
  // Browsers pass over what is laid into the history before anybody has touched the page.
  window.addEventListener('click', forgetTrip, { capture: true, once: true });
  return routerReducer(stack, setParams(key, word));
}
