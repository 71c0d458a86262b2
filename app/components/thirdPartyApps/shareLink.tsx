import { copyText } from 'app/components/share/copyText';
import { ActionSheet } from 'app/components/sheet/ActionSheet';
import { Popup } from 'app/components/sheet/Popup';
import type { ShareRequest, ShareResult } from './Social';

/** The browser tells its user itself what came of it. */
const handledByBrowser: ShareResult = { success: true, message: 'handled' };

async function shareInBrowser({ title, content, url }: ShareRequest): Promise<ShareResult> {
  try {
    await navigator.share({ title, text: content, url });
  } catch (error) {
    // Not every browser has a sheet. Whoever closes it didn't want it after all.
    if ((error as Error).name !== 'AbortError') await copyText(url, '已复制');
  }
  return handledByBrowser;
}

/** Shares a link by the browser's own sheet; without one it is copied. */
export function shareLink(request: ShareRequest): Promise<ShareResult> {
  const link = { ...request, url: request.url || window.location.origin };
  if (!request.showPoster) return shareInBrowser(link);
  return new Promise((resolve) => {
    const choose = (result: () => ShareResult | Promise<ShareResult>) => () => {
      Popup.hide();
      resolve(result());
    };
    Popup.show(
      <ActionSheet
        actions={[
          { name: '分享链接', onPress: choose(() => shareInBrowser(link)) },
          { name: '生成海报', onPress: choose(() => ({ success: true, message: 'createPoster' })) },
        ]}
      />,
    );
  });
}
