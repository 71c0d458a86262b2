import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset as PictureFile,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { pickedImageCache } from './pickedImageCache';

export type { PictureFile };

/** A picture as it goes to the mall. */
export interface Picture {
  /** The picture itself, as a data address. */
  data: string;
  type: 'image/jpeg';
  name: string;
  /** In bytes. */
  size: number;
}

interface Choice {
  source: 'album' | 'camera';
  /** How many pictures of the album may be chosen. */
  limit?: number;
  /** Lets the person cut the picture. */
  cropping?: boolean;
}

/** The person doesn't let the app use the camera. */
export class CameraDenied extends Error {}

/** Asks the person for the camera, unless they have answered before. */
export const requestCameraPermission = async () => (await requestCameraPermissionsAsync()).granted;

/** What the person chose or photographed; nothing when they left it. */
export async function choosePictures({
  source,
  limit = 1,
  cropping = false,
}: Choice): Promise<PictureFile[]> {
  if (source === 'camera' && !(await requestCameraPermission())) throw new CameraDenied();
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const several = limit > 1 && { allowsMultipleSelection: true, selectionLimit: limit };
  const { assets } = await launch({ mediaTypes: ['images'], allowsEditing: cropping, ...several });
  const files = assets ?? [];
  // The cropper's own file stays beside its copy, which is named after it.
  if (cropping) for (const { fileName } of files) pickedImageCache.forget('ImagePicker', fileName);
  return files;
}

const QUALITY = 0.8;

/** Draws the picture into a square; answers it as Base64. */
async function draw({ uri, width, height }: PictureFile, side: number): Promise<string> {
  const work = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > side) work.resize(width > height ? { width: side } : { height: side });
  const drawn = await work.renderAsync();
  const saved = await drawn.saveAsync({ base64: true, compress: QUALITY, format: SaveFormat.JPEG });
  pickedImageCache.forget('ImageManipulator', saved.uri);
  work.release();
  drawn.release();
  return saved.base64 ?? '';
}

/** Makes the picture fit into a square, and a JPEG of it. From then on the phone keeps no copy of what was chosen. */
export async function shrinkPicture(file: PictureFile, side: number): Promise<Picture> {
  const { uri, fileName } = file;
  const base64 = await draw(file, side).finally(() => pickedImageCache.forget('ImagePicker', uri));
  return {
    data: `data:image/jpeg;base64,${base64}`,
    type: 'image/jpeg',
    name: (fileName ?? uri.slice(uri.lastIndexOf('/') + 1)).replace(/(\.\w+)?$/, '.jpg'),
    size: Math.floor((base64.length * 3) / 4),
  };
}
