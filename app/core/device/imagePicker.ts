import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset as PickedImage,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { pickedImageCache } from './pickedImageCache';

export type { PickedImage };

/** An image that is ready to upload. */
export interface UploadImage {
  /** The image as a data URL. */
  data: string;
  type: 'image/jpeg';
  name: string;
  /** In bytes. */
  size: number;
}

interface PickerOptions {
  source: 'album' | 'camera';
  /** Maximum number of images from the album. Default: 1. */
  limit?: number;
  /** Lets the user crop the image. */
  cropping?: boolean;
}

/** Thrown if the user denies access to the camera. */
export class CameraPermissionError extends Error {}

/** Asks for camera permission unless the user has already decided. Resolves to whether it is granted. */
export const requestCameraPermission = async () => (await requestCameraPermissionsAsync()).granted;

/** Opens the photo album or the camera. Resolves to an empty list if the user cancels. */
export async function pickImages({
  source,
  limit = 1,
  cropping = false,
}: PickerOptions): Promise<PickedImage[]> {
  if (source === 'camera' && !(await requestCameraPermission())) throw new CameraPermissionError();
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const multiple = limit > 1 && { allowsMultipleSelection: true, selectionLimit: limit };
  const { assets } = await launch({ mediaTypes: ['images'], allowsEditing: cropping, ...multiple });
  const files = assets ?? [];
  // Expo caches a cropped image twice. `fileName` is the name of the copy that isn't needed.
  if (cropping) for (const { fileName } of files) pickedImageCache.forget('ImagePicker', fileName);
  return files;
}

const QUALITY = 0.8;

/** Scales the image down to at most `maxSide` pixels on its longer side. Resolves to a JPEG as Base64. */
async function toJpeg({ uri, width, height }: PickedImage, maxSide: number): Promise<string> {
  const manipulation = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > maxSide)
    manipulation.resize(width > height ? { width: maxSide } : { height: maxSide });
  const rendered = await manipulation.renderAsync();
  const saved = await rendered.saveAsync({ base64: true, compress: QUALITY, format: SaveFormat.JPEG });
  pickedImageCache.forget('ImageManipulator', saved.uri);
  manipulation.release();
  rendered.release();
  return saved.base64 ?? '';
}

/**
 * Converts a picked image to a JPEG with at most `maxSide` pixels on its longer side, and deletes the picker's copy
 * from the cache.
 */
export async function resizeImage(file: PickedImage, maxSide: number): Promise<UploadImage> {
  const { uri, fileName } = file;
  const base64 = await toJpeg(file, maxSide).finally(() => pickedImageCache.forget('ImagePicker', uri));
  return {
    data: `data:image/jpeg;base64,${base64}`,
    type: 'image/jpeg',
    name: (fileName ?? uri.slice(uri.lastIndexOf('/') + 1)).replace(/(\.\w+)?$/, '.jpg'),
    size: Math.floor((base64.length * 3) / 4),
  };
}
