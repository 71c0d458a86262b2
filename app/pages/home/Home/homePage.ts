import type { Id } from 'app/core/id';
import { getStore } from 'app/core/storage/store';
import { preloadPage } from 'design/preloadPage';

/** A partner shop has a home page of its own. */
export const homePathOf = (shopId: Id | null) => (shopId ? '/o2oIndex' : '/homeIndex');

/** Every start leads to the home page: it is fetched while the app gets ready to draw. */
export const preloadHomePage = async () => preloadPage(homePathOf(await getStore<Id>('shopIdToken')));
