import type { Device } from './device';

const CACHE = 'file:///data/user/0/com.yaocen.mall/cache/';

/** One picture, whose copies lie in the app's cache until somebody clears them away. */
export function createAlbumFunctions(copies: Set<string>): Device['answers'] {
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
  /** What is cut lies there twice, and is named after the first copy. */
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
