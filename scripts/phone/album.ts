import type { Device } from './device';

const CACHE = 'file:///data/user/0/com.yaocen.mall/cache/';

/**
 * Simulates a photo album with one photo, and the copies that Expo leaves in the app's cache until the app deletes
 * them.
 */
export function createAlbumFunctions(copies: Set<string>): Device['nativeFunctions'] {
  const addresses = new WeakMap<object, string>();
  const addressOf = (place: object) => addresses.get(place) ?? '';
  const remember = function (this: object, address: string) {
    addresses.set(this, address);
  };
  const tell = function (this: object) {
    return addressOf(this);
  };
  const copy = (folder: string) => {
    const uri = `${CACHE}${folder}/${crypto.randomUUID()}.jpeg`;
    copies.add(uri);
    return uri;
  };
  /** Expo stores a cropped image twice, and returns the file name of the first copy. */
  const pick = ({ allowsEditing }: { allowsEditing: boolean }) => {
    const fileName = allowsEditing ? copy('ImagePicker').split('/').at(-1) : 'IMG_20260101.jpg';
    return {
      canceled: false,
      assets: [{ type: 'image', uri: copy('ImagePicker'), width: 4000, height: 3000, fileName }],
    };
  };
  const drawn = { saveAsync: async () => ({ uri: copy('ImageManipulator'), base64: '/9j/' }), release() {} };
  return {
    'ExponentImagePicker.launchImageLibraryAsync': pick,
    'ExponentImagePicker.launchCameraAsync': pick,
    'ExpoImageManipulator.manipulate': () => ({ resize() {}, renderAsync: async () => drawn, release() {} }),
    'FileSystem.cacheDirectory': () => CACHE,
    'FileSystem.FileSystemDirectory': remember,
    'FileSystem.FileSystemDirectory.uri': tell,
    'FileSystem.FileSystemFile': remember,
    'FileSystem.FileSystemFile.uri': tell,
    'FileSystem.FileSystemFile.exists': function (this: object) {
      return copies.has(addressOf(this));
    },
    'FileSystem.FileSystemFile.delete': function (this: object) {
      copies.delete(addressOf(this));
    },
    'Phone.forgetPictures': () => copies.clear(),
  };
}
