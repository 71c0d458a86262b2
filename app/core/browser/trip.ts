import { browserWindow } from './browserWindow';

const KEY = 'trip';

/** Where a browser keeps nothing, the way back leads over the pages of the trip. */
function ifKept<T>(use: (storage: Storage) => T): T | undefined {
  try {
    return use(sessionStorage);
  } catch {
    return undefined;
  }
}

/** Leaves for a page that leads back to the mall, as that of a payment's provider. */
export function travelTo(address: string) {
  const { history, location } = browserWindow;
  // A copy of this page cuts off what lay ahead of it: so the history's length tells where the trip begins.
  history.pushState(history.state, '');
  ifKept((storage) => storage.setItem(KEY, String(history.length)));
  location.replace(address);
}

/** On the page that a trip has led to: how many steps back the one lies that was visited before its payment. */
export function stepsOverTrip(): number | undefined {
  const begin = Number(ifKept((storage) => storage.getItem(KEY)));
  ifKept((storage) => storage.removeItem(KEY));
  return begin > 0 ? browserWindow.history.length - begin + 2 : undefined;
}
