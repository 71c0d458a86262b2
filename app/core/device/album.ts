import { withTimeout } from 'app/core/withTimeout';
import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import { MEDIA_HEAD, nameMediaFile, STANDSTILL_MS } from './mediaFile';

/** Android 11, whose album takes pictures from every app; the permission of earlier ones is never granted there. */
const OPEN_ALBUM = 30;

/** Whether the user allows it; they are asked where it needs that. */
export async function requestAlbumPermission(): Promise<boolean> {
  if (Number(Platform.Version) >= OPEN_ALBUM) return true;
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  return granted;
}

/** Puts a picture, given as Base64, into the phone's photo album; answers whether the user allows it. */
export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  if (!(await requestAlbumPermission())) return false;
  const file = new File(Paths.cache, fileName);
  file.write(base64, { encoding: 'base64' });
  await Asset.create(file.uri);
  return true;
}

let downloads = 0;

/** Loads a picture or a film into the album, and tells which part of it is there. */
export async function downloadToAlbum(address: string, onProgress: (part: number) => void) {
  downloads += 1;
  const file = new File(Paths.cache, `download-${downloads}`);
  try {
    await withTimeout(STANDSTILL_MS, (signal, tellProgress) =>
      File.downloadFileAsync(address, file, {
        idempotent: true,
        signal,
        onProgress({ bytesWritten, totalBytes }) {
          tellProgress();
          if (totalBytes > 0) onProgress(bytesWritten / totalBytes);
        },
      }),
    );
    file.rename(nameMediaFile(headOf(file)));
    // The album would keep what it got of the copy, unseen, for a week.
    if (Paths.availableDiskSpace < file.size) throw new Error('The phone has no room');
    await Asset.create(file.uri);
  } finally {
    if (file.exists) file.delete();
  }
}

function headOf(file: File): Uint8Array {
  const handle = file.open();
  try {
    return handle.readBytes(MEDIA_HEAD);
  } finally {
    handle.close();
  }
}
