import { isSafari, isWechat } from 'app/core/edition';
import type { StackChange } from 'app/core/navigation/actions';
import { writeAddress } from './address';

/** On an iPhone WeChat takes money only on a page that was loaded as the cashier. */
const isCashierLoaded = isWechat && isSafari;

/** The page that is loaded from the mall's website where a step would open a screen. */
export function addressToLoad(change: StackChange | undefined): string | undefined {
  if (change?.type !== 'Navigation/NAVIGATE') return undefined;
  if (change.routeName === 'OnlineShop') return '/online-shop/';
  if (change.routeName === 'Cashier' && isCashierLoaded) return writeAddress(change);
  return undefined;
}
