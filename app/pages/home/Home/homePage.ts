import { isAtHome } from 'app/core/browser/loadHome';
import { isWeb } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { getStore } from 'app/core/storage/store';
import { preloadPage } from 'design/preloadPage';

/** A partner shop has a home page of its own. */
export const homePathOf = (shopId: Id | null) => (shopId ? '/o2oIndex' : '/homeIndex');

/** Where a start leads to the home page, what that draws first is fetched while the app gets ready to draw. */
export async function preloadHomePage() {
  if (isWeb && !isAtHome()) return;
  void getStore('signHeight');
  await preloadPage(homePathOf(await getStore<Id>('shopIdToken')));
}
