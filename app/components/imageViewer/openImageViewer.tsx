import { Toast } from 'app/components/overlay/Toast';
import { Popup } from 'app/components/sheet/Popup';
import { getWindowHeight, getWindowWidth } from 'app/components/style/windowSize';
import { Social } from 'app/components/thirdPartyApps/Social';
import { loadFile } from 'app/core/device/loadFile';
import type { Id } from 'app/core/id';
import { formatCdn, formatCdnWithoutCompress } from 'app/core/imageUrl';
import { countMaterialUse } from 'app/services/material';

interface ViewerOptions {
  imageUrls?: readonly string[];
  /** Index of the image to show first. By default 0. */
  index?: number;
  backgroundColor?: string;
  /** Lets the user share an image with a long press. */
  longPress?: boolean;
  /** ID of the promotion material that the images belong to. If given, each share is counted for it. */
  materialId?: Id;
  /** False loads the original images. By default they are resized. */
  compress?: boolean;
}

/**
 * Returns the width to request. It is twice that of the window, so that images are still sharp when the user zooms in.
 */
const getImageSize = () => 2 * Math.trunc(Math.min(getWindowHeight(), getWindowWidth()));

async function shareImage(imgUrl: string, materialId?: Id) {
  if (materialId !== undefined) countMaterialUse(materialId, 'share');
  const { success } = await Social.shareImgWithBoard({ imgUrl });
  if (success) Toast.info('分享成功');
  else Toast.fail('分享失败');
}

/** Shows images in full screen. The user can swipe between them and zoom in. */
export async function openImageViewer({
  imageUrls = [],
  index = 0,
  backgroundColor = 'black',
  longPress = false,
  materialId,
  compress = true,
}: ViewerOptions) {
  if (imageUrls.length === 0) return;
  const side = getImageSize();
  const urls = imageUrls.map((url) =>
    compress ? formatCdn(url, side, 0, undefined, undefined, 'lfit') : formatCdnWithoutCompress(url),
  );
  const { ImageViewer } = await loadFile(() => import('./ImageViewer'));
  const close = Popup.show(
    <ImageViewer
      urls={urls}
      index={index}
      backgroundColor={backgroundColor}
      onLongPress={longPress && Social.canShareImages ? (url) => void shareImage(url, materialId) : undefined}
      onClose={() => close()}
    />,
  );
}
