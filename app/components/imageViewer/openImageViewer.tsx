import { Popup } from 'app/components/kit/Popup';
import { Toast } from 'app/components/kit/Toast';
import { getWindowHeight, getWindowWidth } from 'app/components/style/window';
import { Social } from 'app/components/thirdPartyApps/Social';
import { loadFile } from 'app/core/device/loadFile';
import type { Id } from 'app/core/id';
import { formatCdn, formatCdnWithoutCompress } from 'app/core/imageUrl';
import { countMaterialUse } from 'app/services/material';

interface ViewerOptions {
  imageUrls?: readonly string[];
  /** The picture shown first. */
  index?: number;
  backgroundColor?: string;
  /** A long press shares the picture. */
  longPress?: boolean;
  /** The promotion material whose shares are counted. */
  materialId?: Id;
  /** False shows the pictures as they were uploaded. */
  compress?: boolean;
}

/** Sharp enough to be drawn apart. */
const getSize = () => 2 * Math.trunc(Math.min(getWindowHeight(), getWindowWidth()));

async function sharePicture(imgUrl: string, materialId?: Id) {
  if (materialId !== undefined) countMaterialUse(materialId, 'share');
  const { success } = await Social.shareImgWithBoard({ imgUrl });
  if (success) Toast.info('分享成功');
  else Toast.fail('分享失败');
}

/** Shows pictures over the whole window. */
export async function openImageViewer({
  imageUrls = [],
  index = 0,
  backgroundColor = 'black',
  longPress = false,
  materialId,
  compress = true,
}: ViewerOptions) {
  if (imageUrls.length === 0) return;
  const side = getSize();
  const addresses = imageUrls.map((address) =>
    compress ? formatCdn(address, side, 0, undefined, undefined, 'lfit') : formatCdnWithoutCompress(address),
  );
  const { ImageViewer } = await loadFile(() => import('./ImageViewer'));
  const close = Popup.show(
    <ImageViewer
      addresses={addresses}
      index={index}
      backgroundColor={backgroundColor}
      onLongPress={
        longPress && Social.takesPictures ? (address) => void sharePicture(address, materialId) : undefined
      }
      onClose={() => close()}
    />,
  );
}
