import { File, Paths } from 'expo-file-system';
import { nativePhone } from './nativePhone';

/**
 * What people choose is copied into the app's cache, and nobody else clears that away. What an earlier run has left goes
 * by itself when the app starts.
 */
export const pickedImageCache = {
  /** The one that bears the name of this address. */
  forget(folder: 'ImagePicker' | 'ImageManipulator', address?: string | null) {
    if (!address) return;
    const copy = new File(Paths.cache, folder, address.slice(address.lastIndexOf('/') + 1));
    if (copy.exists) copy.delete();
  },
  forgetAll: () => nativePhone.forgetPictures(),
};
