import { copyText } from 'app/components/copyText';
import { Popup } from 'app/components/kit/Popup';
import { ChoiceSheet } from 'app/components/sheet/ChoiceSheet';
import type { ShareAnswer, ShareRequest } from './Social';

/** The browser tells its user itself what came of it. */
const told: ShareAnswer = { success: true, message: 'told' };

async function handOver({ title, content, url }: ShareRequest): Promise<ShareAnswer> {
  try {
    await navigator.share({ title, text: content, url });
  } catch (failure) {
    // Not every browser has a sheet. Whoever closes it didn't want it after all.
    if ((failure as Error).name !== 'AbortError') await copyText(url, '已复制');
  }
  return told;
}

/** Shares a link by the browser's own sheet; without one it is copied. */
export function shareLink(request: ShareRequest): Promise<ShareAnswer> {
  const link = { ...request, url: request.url || window.location.origin };
  if (!request.showPoster) return handOver(link);
  return new Promise((resolve) => {
    const choose = (answer: () => ShareAnswer | Promise<ShareAnswer>) => () => {
      Popup.hide();
      resolve(answer());
    };
    Popup.show(
      <ChoiceSheet
        choices={[
          { name: '分享链接', onPress: choose(() => handOver(link)) },
          { name: '生成海报', onPress: choose(() => ({ success: true, message: 'createPoster' })) },
        ]}
      />,
    );
  });
}
