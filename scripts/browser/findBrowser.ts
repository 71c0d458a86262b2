import { findOnPath, installPackages } from './commands';

/** The first is Chromium without a window: it starts and draws in half the time. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const PACKAGES = ['chromium-headless-shell', 'fonts-noto-cjk'];

/** The browser that draws the app for tests and pictures: `CHROMIUM`, or one on PATH; as root on Debian it is installed. */
export function findBrowser(): string {
  const found = process.env.CHROMIUM || findOnPath(...NAMES);
  if (found) return found;
  installPackages(...PACKAGES);
  const installed = findOnPath(...NAMES);
  if (installed) return installed;
  throw new Error(
    `This needs Chromium and a Chinese font. On Debian: apt-get install ${PACKAGES.join(' ')}. Elsewhere set CHROMIUM to the browser's file.`,
  );
}
