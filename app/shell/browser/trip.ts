import { browserWindow } from './browserWindow';
import { windowStorage } from './windowStorage';

const KEY = 'trip';

/** Leaves for a page that leads back to the mall, as that of a payment's provider. */
export function travelTo(address: string) {
  const { history, location } = browserWindow;
  // A copy of this page cuts off what lay ahead of it: so the history's length tells where the trip begins.
  history.pushState(history.state, '');
  windowStorage.write(KEY, history.length);
  location.replace(address);
}

/** On the page that a trip has led to: how many steps back the one lies that was visited before its payment. */
export function stepsOverTrip(): number | undefined {
  const begin = windowStorage.read<number>(KEY);
  if (!begin) return undefined;
  windowStorage.remove(KEY);
  return browserWindow.history.length - begin + 2;
}
