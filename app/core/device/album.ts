import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

/** Puts a picture, given as Base64, into the phone's photo album; answers whether the user allows it. */
export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  if (!granted) return false;
  const file = new File(Paths.cache, fileName);
  file.write(base64, { encoding: 'base64' });
  await Asset.create(file.uri);
  return true;
}
