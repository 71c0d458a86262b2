import { requireNativeModule } from 'expo';

/** The app's own native module, in `native/phone`. */
export const nativePhone = requireNativeModule<{
  getPlaceNames: (latitude: number, longitude: number) => Promise<string[]>;
  /** Whether AsyncStorage can open its database. If not, for example on a full phone, AsyncStorage crashes the app. */
  canOpenStorage: () => boolean;
  /** Deletes the cached copies of all images that the user has picked. */
  deletePickedImages: () => void;
}>('Phone');
