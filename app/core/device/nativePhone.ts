import { requireNativeModule } from 'expo';

/** The app's own native code: `native/phone`. */
export const nativePhone = requireNativeModule<{
  getPlaceNames: (latitude: number, longitude: number) => Promise<string[]>;
  canOpenStorage: () => boolean;
}>('Phone');
