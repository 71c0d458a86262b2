import { CameraDenied, choosePictures, type Picture, shrinkPicture } from 'app/core/device/pictures';

const MEGABYTE = 1024 * 1024;
/** Fine enough to read the print on a card. */
const SIDE = 2000;

interface PickOptions {
  source?: 'album' | 'camera';
  /** In bytes. */
  maxSize?: number;
}

/** Why a picture can't be taken, in words for the person. */
export class PickRefusal extends Error {}

/** One picture, cut by the person; nothing when they left the album or the camera. */
export async function pickImage({
  source = 'album',
  maxSize = 10 * MEGABYTE,
}: PickOptions = {}): Promise<Picture | undefined> {
  const [file] = await choosePictures({ source, cropping: true }).catch((failure) => {
    throw new PickRefusal(
      failure instanceof CameraDenied ? '启用照相机或打开相册失败,请检查设备并开放权限' : '无法上传图片',
    );
  });
  if (!file) return undefined;
  const picture = await shrinkPicture(file, SIDE).catch(() => {
    throw new PickRefusal('图片格式仅支持 jpg、jpeg、png');
  });
  if (picture.size > maxSize) throw new PickRefusal(`最大可上传${maxSize / MEGABYTE}mb以下的图片`);
  return picture;
}
