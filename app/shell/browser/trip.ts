import { getCurrentScreen } from 'app/core/navigation/state';
import { browserWindow } from './browserWindow';
import { entryHere, numberHere } from './entry';
import { inTurn, stepTo } from './pageHistory';
import { windowStorage } from './windowStorage';

const KEY = 'trip';
const PLACE_KEY = 'place';

/** Where a trip has led here: so many steps back from the first page lies the one before that trip. */
let stepsFromFirst = 0;

/** Whether the page before is the list of orders, which is laid below the cashier again when a page leads back to it. */
const liesOverOrders = () => {
  const below = entryHere()?.former;
  return below !== undefined && getCurrentScreen(below.stack).routeName === 'OrderList';
};

/** Leaves for a page that leads back to the mall, as that of a payment's provider. */
export function travelTo(address: string) {
  const { history, location } = browserWindow;
  // Before the first page of the mall there may be none.
  const stepsOverFirst = numberHere() > 1 ? 1 : stepsFromFirst;
  const stepsOverOrders = liesOverOrders() ? stepsOverFirst : 0;
  // A copy of this page cuts off what lay ahead of it: so the history's length tells where the trip begins.
  history.pushState(history.state, '');
  windowStorage.write(KEY, history.length - stepsOverOrders);
  location.replace(address);
}

/** On the page that a trip has led to: how many steps back the one lies that was visited before its payment. */
export function stepsOverTrip(): number | undefined {
  const begin = windowStorage.read<number>(KEY);
  if (!begin) return undefined;
  windowStorage.remove(KEY);
  const steps = browserWindow.history.length - begin + 2;
  stepsFromFirst = steps + 1;
  return steps;
}

/** Leaves for a page that has only a question, and leads back with a `code` for its answer. */
export const askOutside = (address: string) =>
  inTurn(async () => {
    // Only between pages of one load does the mall notice a step back.
    if (liesOverOrders()) await stepTo(numberHere() - 1);
    windowStorage.write(PLACE_KEY, browserWindow.history.state);
    browserWindow.location.replace(address);
  });

/** Whether this page comes back with an answer. Then it lies in the history where it was left. */
export function takesItsPlace(): boolean {
  const { history, location } = browserWindow;
  const place = windowStorage.read(PLACE_KEY);
  if (!place || history.state || !new URLSearchParams(location.search).has('code')) return false;
  windowStorage.remove(PLACE_KEY);
  history.replaceState(place, '');
  return true;
}
