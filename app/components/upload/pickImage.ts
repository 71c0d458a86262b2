import {
  CameraPermissionError,
  pickImages,
  resizeImage,
  type UploadImage,
} from 'app/core/device/imagePicker';

const MEGABYTE = 1024 * 1024;
/** Fine enough to read the print on a card. */
const MAX_SIDE = 2000;

interface PickOptions {
  source?: 'album' | 'camera';
  /** In bytes. */
  maxSize?: number;
}

/** Why a picture can't be taken, in words for the person. */
export class ImagePickError extends Error {}

/** One picture, cut by the person; nothing when they left the album or the camera. */
export async function pickImage({
  source = 'album',
  maxSize = 10 * MEGABYTE,
}: PickOptions = {}): Promise<UploadImage | undefined> {
  const [file] = await pickImages({ source, cropping: true }).catch((error) => {
    throw new ImagePickError(
      error instanceof CameraPermissionError
        ? '启用照相机或打开相册失败,请检查设备并开放权限'
        : '无法上传图片',
    );
  });
  if (!file) return undefined;
  const image = await resizeImage(file, MAX_SIDE).catch(() => {
    throw new ImagePickError('图片格式仅支持 jpg、jpeg、png');
  });
  if (image.size > maxSize) throw new ImagePickError(`最大可上传${maxSize / MEGABYTE}mb以下的图片`);
  return image;
}
