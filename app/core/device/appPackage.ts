import { withTimeout } from 'app/core/withTimeout';
import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { isWholePackage, PACKAGE_END } from './isWholePackage';
import { STANDSTILL_MS } from './mediaFile';

const FLAG_GRANT_READ_URI_PERMISSION = 1;

const folder = () => new Directory(Paths.document, 'updates');
const fileNameOf = (version: string) => `quorvel-mobile-${version}.apk`;
const fileOf = (version: string) => new File(folder(), fileNameOf(version));

function readEnd(file: File): Uint8Array {
  const handle = file.open(FileMode.ReadOnly);
  try {
    handle.offset = Math.max(file.size - PACKAGE_END, 0);
    return handle.readBytes(PACKAGE_END);
  } finally {
    handle.close();
  }
}

/** Downloads app updates (APK files) and installs them. */
export const appPackage = {
  has: async (version: string): Promise<boolean> => fileOf(version).exists,

  /** Deletes all downloaded APKs. */
  async discard() {
    if (folder().exists) folder().delete();
  },

  /**
   * Downloads an APK and deletes all earlier ones. The file is named after its version only once it is complete, so
   * `has` never finds a partial download.
   */
  async download(url: string, version: string) {
    await appPackage.discard();
    folder().create({ intermediates: true });
    // Pass a signal, so that the file is written on a thread of its own. Otherwise it blocks all other Expo modules.
    const loaded = await withTimeout(STANDSTILL_MS, (signal, reportProgress) =>
      File.downloadFileAsync(url, new File(folder(), 'loading'), { signal, onProgress: reportProgress }),
    );
    if (!isWholePackage(readEnd(loaded))) {
      loaded.delete();
      throw new Error(`Not a complete APK: ${url}`);
    }
    loaded.rename(fileNameOf(version));
  },

  /** Opens the system's installer, which verifies the APK's signature. */
  async install(version: string) {
    await startActivityAsync('android.intent.action.VIEW', {
      data: fileOf(version).contentUri,
      type: 'application/vnd.android.package-archive',
      flags: FLAG_GRANT_READ_URI_PERMISSION,
    });
  },
};
