import { requireNativeModule } from 'expo';

/** The app's own native code: `native/phone`. */
export const nativePhone = requireNativeModule<{
  getPlaceNames: (latitude: number, longitude: number) => Promise<string[]>;
  canOpenStorage: () => boolean;
  /** Clears away the copies of all pictures that people have chosen. */
  forgetPictures: () => void;
}>('Phone');
