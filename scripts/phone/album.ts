import type { Device } from './device';

const CACHE = 'file:///data/user/0/com.yaocen.mall/cache/';

/**
 * Simulates a photo album with one photo, and the copies that Expo leaves in the app's cache until the app deletes
 * them.
 */
export function createAlbumFunctions(copies: Set<string>): Device['nativeFunctions'] {
  const uris = new WeakMap<object, string>();
  const uriOf = (target: object) => uris.get(target) ?? '';
  const setUri = function (this: object, uri: string) {
    uris.set(this, uri);
  };
  const getUri = function (this: object) {
    return uriOf(this);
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
  const renderedImage = {
    saveAsync: async () => ({ uri: copy('ImageManipulator'), base64: '/9j/' }),
    release() {},
  };
  return {
    'ExponentImagePicker.launchImageLibraryAsync': pick,
    'ExponentImagePicker.launchCameraAsync': pick,
    'ExpoImageManipulator.manipulate': () => ({
      resize() {},
      renderAsync: async () => renderedImage,
      release() {},
    }),
    'FileSystem.cacheDirectory': () => CACHE,
    'FileSystem.FileSystemDirectory': setUri,
    'FileSystem.FileSystemDirectory.uri': getUri,
    'FileSystem.FileSystemFile': setUri,
    'FileSystem.FileSystemFile.uri': getUri,
    'FileSystem.FileSystemFile.exists': function (this: object) {
      return copies.has(uriOf(this));
    },
    'FileSystem.FileSystemFile.delete': function (this: object) {
      copies.delete(uriOf(this));
    },
    'Phone.deletePickedImages': () => copies.clear(),
  };
}
