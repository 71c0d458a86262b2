import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset as PictureFile,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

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
export const mayUseCamera = async () => (await requestCameraPermissionsAsync()).granted;

/** What the person chose or photographed; nothing when they left it. */
export async function choosePictures({
  source,
  limit = 1,
  cropping = false,
}: Choice): Promise<PictureFile[]> {
  const options: ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: cropping };
  if (source === 'album') {
    const several = limit > 1 && { allowsMultipleSelection: true, selectionLimit: limit };
    return (await launchImageLibraryAsync({ ...options, ...several })).assets ?? [];
  }
  if (!(await mayUseCamera())) throw new CameraDenied();
  return (await launchCameraAsync(options)).assets ?? [];
}

const QUALITY = 0.8;

/** Makes the picture fit into a square, and a JPEG of it. */
export async function shrinkPicture(
  { uri, width, height, fileName }: PictureFile,
  side: number,
): Promise<Picture> {
  const work = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > side) work.resize(width > height ? { width: side } : { height: side });
  const drawn = await work.renderAsync();
  const { base64 = '' } = await drawn.saveAsync({ base64: true, compress: QUALITY, format: SaveFormat.JPEG });
  work.release();
  drawn.release();
  return {
    data: `data:image/jpeg;base64,${base64}`,
    type: 'image/jpeg',
    name: (fileName ?? uri.slice(uri.lastIndexOf('/') + 1)).replace(/(\.\w+)?$/, '.jpg'),
    size: Math.floor((base64.length * 3) / 4),
  };
}
