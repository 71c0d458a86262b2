import { findOnPath, installPackages } from './commands';

/** The commands that start Chromium. The first one has no user interface, so it is twice as fast. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const PACKAGES = ['chromium-headless-shell', 'fonts-noto-cjk'];

/**
 * Returns the path of Chromium: `CHROMIUM`, or the first one on `PATH`. If there is none, installs it, if the user is
 * root on Debian.
 */
export function findBrowser(): string {
  const found = process.env.CHROMIUM || findOnPath(...NAMES);
  if (found) return found;
  installPackages(...PACKAGES);
  const installed = findOnPath(...NAMES);
  if (installed) return installed;
  throw new Error(
    `This needs Chromium and a Chinese font. On Debian: apt-get install ${PACKAGES.join(' ')}. Otherwise set CHROMIUM to the path of the browser.`,
  );
}
