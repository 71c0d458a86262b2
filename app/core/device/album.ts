import { withTimeout } from 'app/core/withTimeout';
import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import { createMediaFileName, DOWNLOAD_STALL_MS, MEDIA_HEADER_BYTES } from './mediaFile';

/** Since Android 11, apps save images without a permission. Requests for the old permission are always denied. */
const ANDROID_11 = 30;

/** Asks for permission to save images if this Android version requires it. Resolves to whether the app may save. */
export async function requestAlbumPermission(): Promise<boolean> {
  if (Number(Platform.Version) >= ANDROID_11) return true;
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  return granted;
}

/** Saves a Base64 image to the photo album. Resolves to false if the user denies the permission. */
export async function saveToAlbum(base64: string, fileName: string): Promise<boolean> {
  if (!(await requestAlbumPermission())) return false;
  const file = new File(Paths.cache, fileName);
  file.write(base64, { encoding: 'base64' });
  await Asset.create(file.uri);
  return true;
}

let downloadCount = 0;

/** Downloads an image or a video to the photo album. `onProgress` receives the fraction loaded so far, from 0 to 1. */
export async function downloadToAlbum(url: string, onProgress: (fraction: number) => void) {
  downloadCount += 1;
  const file = new File(Paths.cache, `download-${downloadCount}`);
  try {
    await withTimeout(DOWNLOAD_STALL_MS, (signal, reportProgress) =>
      File.downloadFileAsync(url, file, {
        idempotent: true,
        signal,
        onProgress({ bytesWritten, totalBytes }) {
          reportProgress();
          if (totalBytes > 0) onProgress(bytesWritten / totalBytes);
        },
      }),
    );
    file.rename(createMediaFileName(readHead(file)));
    // Check the free space first: if copying fails, Android keeps the hidden partial copy for a week.
    if (Paths.availableDiskSpace < file.size) throw new Error('Not enough free space to save the file');
    await Asset.create(file.uri);
  } finally {
    if (file.exists) file.delete();
  }
}

function readHead(file: File): Uint8Array {
  const handle = file.open();
  try {
    return handle.readBytes(MEDIA_HEADER_BYTES);
  } finally {
    handle.close();
  }
}
