import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';

/** Android 11, whose album takes pictures from every app; the permission of earlier ones is never granted there. */
const OPEN_ALBUM = 30;

async function maySave(): Promise<boolean> {
  if (Number(Platform.Version) >= OPEN_ALBUM) return true;
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  return granted;
}

/** Puts a picture, given as Base64, into the phone's photo album; answers whether the user allows it. */
export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  if (!(await maySave())) return false;
  const file = new File(Paths.cache, fileName);
  file.write(base64, { encoding: 'base64' });
  await Asset.create(file.uri);
  return true;
}
