import { browserWindow } from 'app/core/browserWindow';
import { onPageReturn } from 'app/core/device/onPageReturn';
import { setParams } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import { wait } from 'app/core/wait';
import type { PaymentTrip } from 'app/records/payment';
import { routerReducer } from 'app/shell/road/routerReducer';
import { LONGEST_HISTORY, numberHere } from './entry';
import { go, inTurn } from './pageHistory';
import { windowStorage } from './windowStorage';

const ordersToPay = '/order-list?activeTabIndex=1';

const BEGIN = 'trip';
const WORD = 'word';

/** A trip may add as many. */
const TRIP_ENTRIES = 10;

/** On a slow line the page that a step leads to takes its time, and no browser says that it is coming. */
const LOADING_MS = 30_000;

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
  // Come back to, it is loaded anew: it would still take itself for the later page.
  windowStorage.write(WORD, {});
}

/** Leaves the cashier for a page that leads back to it, as a payment's provider. */
export const travelTo = (address: string) =>
  inTurn(async () => {
    cutOffAhead();
    await makeRoom();
    // Nothing lies ahead: so this tells where the trip begins.
    windowStorage.write(BEGIN, browserWindow.history.length);
    browserWindow.location.replace(address);
  });

/**
 * The page to which a trip has led back hands over what was said there, and goes back to where the trip began: so nobody
 * gets to the pages outside by the back button. Ends only where that place isn't to be found: in a copied tab, and in a
 * history that is full.
 */
export async function endTrip({ unproven, code }: PaymentTrip) {
  const begin = windowStorage.read<number>(BEGIN);
  const { history } = browserWindow;
  if (!begin || !(unproven || code) || history.length >= LONGEST_HISTORY) return;
  const steps = begin - 1 - history.length;
  if (steps >= 0) return;
  windowStorage.remove(BEGIN);
  windowStorage.write(WORD, { unproven, code });
  // Whoever goes forward again finds the orders here, and says nothing twice.
  history.replaceState(null, '', ordersToPay);
  history.go(steps);
  // Brought back as it was left, this page has nothing more to wait for.
  await Promise.race([wait(LOADING_MS), new Promise<void>(onPageReturn)]);
}

/** A browser may bring the cashier back as it was left: what was said elsewhere it hears when it is loaded anew. */
export const hearWordOnReturn = () =>
  onPageReturn(() => {
    if (windowStorage.read(WORD)) browserWindow.location.reload();
  });

/** Ahead of the cashier lie the pages outside. */
const forgetTrip = () =>
  inTurn(async () => {
    cutOffAhead();
    await go(-1);
  });

/** The cashier from which a trip began, with what was said there. */
export function withWord(stack: NavigationState): NavigationState {
  const { routeName, key } = getCurrentScreen(stack);
  const word = windowStorage.read<PaymentTrip>(WORD);
  windowStorage.remove(WORD);
  if (!word || routeName !== 'Cashier') return stack;
  // Browsers pass over what is laid into the history before anybody has touched the page.
  window.addEventListener('click', forgetTrip, { capture: true, once: true });
  return routerReducer(stack, setParams(key, word));
}
