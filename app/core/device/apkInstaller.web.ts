import { downloadInBrowser } from './downloadInBrowser';
import { APK_TAIL_BYTES, isCompleteApk } from './isCompleteApk';

const packages = new Map<string, Blob>();

/** In browsers, APKs are kept in memory until the page is closed. `install` saves the file as a download. */
export const apkInstaller = {
  has: async (version: string) => packages.has(version),

  discard: async () => packages.clear(),

  async download(url: string, version: string) {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`Download failed with status ${response.status}: ${url}`);
    const loaded = await response.blob();
    const end = await loaded.slice(-APK_TAIL_BYTES).arrayBuffer();
    if (!isCompleteApk(new Uint8Array(end))) throw new Error(`Not a complete APK: ${url}`);
    packages.set(version, loaded);
  },

  async install(version: string) {
    const objectUrl = URL.createObjectURL(packages.get(version) ?? new Blob());
    downloadInBrowser(objectUrl, `quorvel-mobile-${version}.apk`);
  },
};
