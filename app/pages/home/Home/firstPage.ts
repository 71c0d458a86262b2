import { browserWindow } from 'app/core/browserWindow';
import { isWeb } from 'app/core/edition';
import type { Id } from 'app/core/id';
import { getStore } from 'app/core/storage/deviceStore';
import { getCampaignPath } from 'app/pages/campaign/getCampaignPath';
import { urlToScreen } from 'app/shell/browser/screenUrl';
import { preloadPage } from 'cms/preloadPage';

/** Returns the CMS path of the home page. Partner shops have a different one. */
export const getHomePagePath = (shopId: Id | null) => (shopId ? '/o2oIndex' : '/homeIndex');

/**
 * Returns the CMS path of the first page after the start: the home page or, in a browser, the campaign page in the URL.
 */
async function getFirstPagePath(): Promise<string | undefined> {
  if (isWeb) {
    const { routeName, params } = urlToScreen(browserWindow.location.href);
    if (routeName === 'DesignPage' && 'pageSrc' in params) return getCampaignPath(String(params.pageSrc));
    if (routeName !== 'Home') return undefined;
  }
  return getHomePagePath(await getStore<Id>('shopIdToken'));
}

/** Loads the first page while the app is still starting, so that it can be rendered sooner. */
export async function preloadFirstPage() {
  void getStore('signHeight');
  void getStore('pageEndings');
  const path = await getFirstPagePath();
  if (path) await preloadPage(path);
}
