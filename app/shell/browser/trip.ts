import { onPageReturn } from 'app/core/device/onPageReturn';
import { isSafari } from 'app/core/edition';
import { setParams } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import { wait } from 'app/core/wait';
import type { PaymentTrip } from 'app/records/payment';
import { routerReducer } from 'app/shell/road/routerReducer';
import { browserWindow } from './browserWindow';
import { inTurn, PATIENCE_MS } from './pageHistory';
import { windowStorage } from './windowStorage';

const ordersToPay = '/order-list?activeTabIndex=1';

const BEGIN = 'trip';
const WORD = 'word';

/** So many entries a browser's history has at most: then its length tells no place in it. */
const FULL_HISTORY = isSafari ? 100 : 50;

/** Leaves the cashier for a page that leads back to it, as a payment's provider. */
export const travelTo = (address: string) =>
  inTurn(() => {
    const { history, location } = browserWindow;
    // A copy of this page cuts off what lay ahead of it: so the history's length tells where the trip begins.
    history.pushState(history.state, '');
    windowStorage.write(BEGIN, history.length);
    location.replace(address);
  });

/**
 * The page to which a trip has led back hands over what was said there, and goes back to where the trip began: so nobody
 * gets to the pages outside by the back button. Ends only where that place isn't to be found: in a copied tab, and in a
 * history that is full.
 */
export async function endTrip({ unproven, code }: PaymentTrip) {
  const begin = windowStorage.read<number>(BEGIN);
  const { history } = browserWindow;
  if (!begin || !(unproven || code) || history.length >= FULL_HISTORY) return;
  const steps = begin - 1 - history.length;
  if (steps >= 0) return;
  windowStorage.remove(BEGIN);
  windowStorage.write(WORD, { unproven, code });
  // Whoever goes forward again finds the orders here, and says nothing twice.
  history.replaceState(null, '', ordersToPay);
  history.go(steps);
  await wait(PATIENCE_MS);
}

/** A browser may bring the cashier back as it was left: what was said elsewhere it hears when it is loaded anew. */
export const hearWordOnReturn = () =>
  onPageReturn(() => {
    if (windowStorage.read(WORD)) browserWindow.location.reload();
  });

/** The cashier from which a trip began, with what was said there. */
export function withWord(stack: NavigationState): NavigationState {
  const { routeName, key } = getCurrentScreen(stack);
  const word = windowStorage.read<PaymentTrip>(WORD);
  windowStorage.remove(WORD);
  return word && routeName === 'Cashier' ? routerReducer(stack, setParams(key, word)) : stack;
}
