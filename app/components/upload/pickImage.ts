import {
  CameraPermissionError,
  pickImages,
  resizeImage,
  type UploadImage,
} from 'app/core/device/imagePicker';

const MEGABYTE = 1024 * 1024;
/** The maximum width and height, in pixels. It is enough to read the text on a card. */
const MAX_SIDE = 2000;

interface PickOptions {
  source?: 'album' | 'camera';
  /** In bytes. */
  maxSize?: number;
}

/** The reason why no image could be picked. Its message is for the user. */
export class ImagePickError extends Error {}

/** Lets the user pick and crop an image. Resolves to undefined if the user cancels. */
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
