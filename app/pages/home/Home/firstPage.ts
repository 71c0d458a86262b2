import { browserWindow } from 'app/core/browserWindow';
import { isWeb } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { getStore } from 'app/core/storage/deviceStore';
import { getCampaignPath } from 'app/pages/campaign/getCampaignPath';
import { urlToScreen } from 'app/shell/browser/screenUrl';
import { preloadPage } from 'cms/preloadPage';

/** A partner shop has a home page of its own. */
export const getHomePagePath = (shopId: Id | null) => (shopId ? '/o2oIndex' : '/homeIndex');

/** The designed page that a start leads to: the home page, or in a browser that of a link. */
async function getFirstPagePath(): Promise<string | undefined> {
  if (isWeb) {
    const { routeName, params } = urlToScreen(browserWindow.location.href);
    if (routeName === 'DesignPage' && 'pageSrc' in params) return getCampaignPath(String(params.pageSrc));
    if (routeName !== 'Home') return undefined;
  }
  return getHomePagePath(await getStore<Id>('shopIdToken'));
}

/** What the first screen draws is fetched while the app gets ready to draw. */
export async function preloadFirstPage() {
  void getStore('signHeight');
  void getStore('pageEndings');
  const path = await getFirstPagePath();
  if (path) await preloadPage(path);
}
