import { downloadInBrowser } from './downloadInBrowser';
import { isWholePackage, PACKAGE_END } from './isWholePackage';

const packages = new Map<string, Blob>();

/** In browsers, APKs are kept in memory until the page is closed. `install` saves the file as a download. */
export const appPackage = {
  has: async (version: string) => packages.has(version),

  discard: async () => packages.clear(),

  async download(url: string, version: string) {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`Download failed with status ${response.status}: ${url}`);
    const loaded = await response.blob();
    const end = await loaded.slice(-PACKAGE_END).arrayBuffer();
    if (!isWholePackage(new Uint8Array(end))) throw new Error(`Not a complete APK: ${url}`);
    packages.set(version, loaded);
  },

  async install(version: string) {
    const objectUrl = URL.createObjectURL(packages.get(version) ?? new Blob());
    downloadInBrowser(objectUrl, `quorvel-mobile-${version}.apk`);
  },
};
