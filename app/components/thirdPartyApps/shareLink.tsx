import { copyText } from 'app/components/share/copyText';
import { ActionSheet } from 'app/components/sheet/ActionSheet';
import { Popup } from 'app/components/sheet/Popup';
import type { ShareRequest, ShareResult } from './Social';

/** The user has already seen the result in the browser's own share sheet. */
const handledByBrowser: ShareResult = { success: true, message: 'handled' };

async function shareInBrowser({ title, content, url }: ShareRequest): Promise<ShareResult> {
  try {
    await navigator.share({ title, text: content, url });
  } catch (error) {
    // Not every browser has a share sheet. An `AbortError` means that the user has closed it, so don't copy the link.
    if ((error as Error).name !== 'AbortError') await copyText(url, '已复制');
  }
  return handledByBrowser;
}

/** Shares a link with the browser's share sheet, or copies it as a fallback. */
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
