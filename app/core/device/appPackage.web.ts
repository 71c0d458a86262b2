const packages = new Map<string, Blob>();

/** A browser keeps packages as long as the page, and saves one where a device would install it. */
export const appPackage = {
  has: async (version: string) => packages.has(version),

  async download(address: string, version: string) {
    const response = await fetch(address);
    if (!response.ok) throw new Error(`The package answered ${response.status}`);
    packages.set(version, await response.blob());
  },

  async install(version: string) {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(packages.get(version) ?? new Blob());
    link.download = `quorvel-mobile-${version}.apk`;
    link.click();
  },
};
