import { withTimeout } from 'app/core/withTimeout';
import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { isWholePackage, PACKAGE_END } from './isWholePackage';
import { STANDSTILL_MS } from './mediaFile';

const MAY_READ = 1;

const folder = () => new Directory(Paths.document, 'updates');
const nameOf = (version: string) => `quorvel-mobile-${version}.apk`;
const fileOf = (version: string) => new File(folder(), nameOf(version));

function endOf(file: File): Uint8Array {
  const handle = file.open(FileMode.ReadOnly);
  try {
    handle.offset = Math.max(file.size - PACKAGE_END, 0);
    return handle.readBytes(PACKAGE_END);
  } finally {
    handle.close();
  }
}

/** The packages of newer versions that lie on the device. */
export const appPackage = {
  has: async (version: string): Promise<boolean> => fileOf(version).exists,

  /** Makes room. */
  async discard() {
    if (folder().exists) folder().delete();
  },

  /** Only a complete package gets the name of its version. It takes the place of every earlier one. */
  async download(address: string, version: string) {
    await appPackage.discard();
    folder().create({ intermediates: true });
    // With a signal the file is written on a thread of its own; without, every other module waits for its end.
    const loaded = await withTimeout(STANDSTILL_MS, (signal, tellProgress) =>
      File.downloadFileAsync(address, new File(folder(), 'loading'), { signal, onProgress: tellProgress }),
    );
    if (!isWholePackage(endOf(loaded))) {
      loaded.delete();
      throw new Error(`There is no package at ${address}`);
    }
    loaded.rename(nameOf(version));
  },

  /** Hands the package to the system's installer, which checks who made it. */
  async install(version: string) {
    await startActivityAsync('android.intent.action.VIEW', {
      data: fileOf(version).contentUri,
      type: 'application/vnd.android.package-archive',
      flags: MAY_READ,
    });
  },
};
