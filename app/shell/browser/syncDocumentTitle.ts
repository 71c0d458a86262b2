import { browserWindow } from 'app/core/browserWindow';
import { isWeb } from 'app/core/edition';
import type { AppStore } from 'app/core/store/createApp';

/** Sets the page title to that of the current screen, for search engines and the browser's history. */
export function syncDocumentTitle({ getState, subscribe }: AppStore) {
  if (!isWeb) return;
  const { document } = browserWindow;
  const updateTitle = () => {
    const { router, seo } = getState();
    const { title } = seo.seoInfoMap[router.currentRouteKey] ?? seo.defaultSeoInfo;
    if (document.title !== title) document.title = title;
  };
  subscribe(updateTitle);
  updateTitle();
}
