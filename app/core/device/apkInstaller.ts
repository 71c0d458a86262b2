import { withTimeout } from 'app/core/withTimeout';
import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { APK_TAIL_BYTES, isCompleteApk } from './isCompleteApk';
import { DOWNLOAD_STALL_MS } from './mediaFile';

const FLAG_GRANT_READ_URI_PERMISSION = 1;

const getUpdatesFolder = () => new Directory(Paths.document, 'updates');
const getApkName = (version: string) => `quorvel-mobile-${version}.apk`;
const getApkFile = (version: string) => new File(getUpdatesFolder(), getApkName(version));

function readTail(file: File): Uint8Array {
  const handle = file.open(FileMode.ReadOnly);
  try {
    handle.offset = Math.max(file.size - APK_TAIL_BYTES, 0);
    return handle.readBytes(APK_TAIL_BYTES);
  } finally {
    handle.close();
  }
}

/** Downloads app updates (APK files) and installs them. */
export const apkInstaller = {
  has: async (version: string): Promise<boolean> => getApkFile(version).exists,

  /** Deletes all downloaded APKs. */
  async discard() {
    if (getUpdatesFolder().exists) getUpdatesFolder().delete();
  },

  /**
   * Downloads an APK and deletes all earlier ones. The file is named after its version only once it is complete, so
   * `has` never finds a partial download.
   */
  async download(url: string, version: string) {
    await apkInstaller.discard();
    getUpdatesFolder().create({ intermediates: true });
    // Pass a signal, so that the file is written on a thread of its own. Otherwise it blocks all other Expo modules.
    const loaded = await withTimeout(DOWNLOAD_STALL_MS, (signal, reportProgress) =>
      File.downloadFileAsync(url, new File(getUpdatesFolder(), 'loading'), {
        signal,
        onProgress: reportProgress,
      }),
    );
    if (!isCompleteApk(readTail(loaded))) {
      loaded.delete();
      throw new Error(`Not a complete APK: ${url}`);
    }
    loaded.rename(getApkName(version));
  },

  /** Opens the system's installer, which verifies the APK's signature. */
  async install(version: string) {
    await startActivityAsync('android.intent.action.VIEW', {
      data: getApkFile(version).contentUri,
      type: 'application/vnd.android.package-archive',
      flags: FLAG_GRANT_READ_URI_PERMISSION,
    });
  },
};
