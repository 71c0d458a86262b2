import { downloadInBrowser } from './downloadInBrowser';
import { isWholePackage, PACKAGE_END } from './isWholePackage';

const packages = new Map<string, Blob>();

/** A browser keeps packages as long as the page, and saves one where a device would install it. */
export const appPackage = {
  has: async (version: string) => packages.has(version),

  discard: async () => packages.clear(),

  async download(address: string, version: string) {
    const response = await fetch(address);
    if (!response.ok) throw new Error(`The package answered ${response.status}`);
    const loaded = await response.blob();
    const end = await loaded.slice(-PACKAGE_END).arrayBuffer();
    if (!isWholePackage(new Uint8Array(end))) throw new Error(`There is no package at ${address}`);
    packages.set(version, loaded);
  },

  async install(version: string) {
    const file = URL.createObjectURL(packages.get(version) ?? new Blob());
    downloadInBrowser(file, `quorvel-mobile-${version}.apk`);
  },
};
