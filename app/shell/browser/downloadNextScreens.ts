import { pageRegistry } from 'app/core/navigation/pageRegistry';
import { wait } from 'app/core/wait';
import type { RouteName } from 'app/pages';

/** Delay, so that these downloads don't slow down the first screen. */
const DELAY_MS = 3000;

const NEXT_SCREENS: RouteName[] = [
  'Home',
  'Item',
  'Cart',
  'LoginInner',
  'PreOrder',
  'Cashier',
  'SearchList',
  'Category',
  'Me',
  'OrderList',
  'OrderDetail',
];

/** Downloads the files of the screens that users often open next, so that these open without a delay. */
export async function downloadNextScreens() {
  await wait(DELAY_MS);
  for (const name of NEXT_SCREENS) {
    // If this fails, the file is requested again when the user opens the screen.
    await Promise.resolve(pageRegistry[name].load()).catch(() => {});
  }
}
