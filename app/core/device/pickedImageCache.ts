import { File, Paths } from 'expo-file-system';
import { nativePhone } from './nativePhone';

/**
 * Deletes the app's cached copies of images that the user has picked, because nothing else does. Copies from earlier
 * runs are deleted when the app starts.
 */
export const pickedImageCache = {
  /** Deletes the copy that has the same file name as this URI. */
  forget(folder: 'ImagePicker' | 'ImageManipulator', uri?: string | null) {
    if (!uri) return;
    const copy = new File(Paths.cache, folder, uri.slice(uri.lastIndexOf('/') + 1));
    if (copy.exists) copy.delete();
  },
  forgetAll: () => nativePhone.deletePickedImages(),
};
