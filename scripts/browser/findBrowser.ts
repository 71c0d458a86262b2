import { execFileSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first is Chromium without a window: it starts and draws in half the time. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const PACKAGES = ['chromium-headless-shell', 'fonts-noto-cjk'];

function onPath(names: string[]): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return names
    .flatMap((name) => folders.map((folder) => join(folder, name)))
    .find((file) => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

function install() {
  console.error(`No browser found: installing ${PACKAGES.join(' and ')} ...`);
  const aptGet = (...args: string[]) =>
    execFileSync('apt-get', args, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  try {
    aptGet('update');
    aptGet('install', '-y', '--no-install-recommends', ...PACKAGES);
  } catch {
    // What is missing is said below.
  }
}

/** The browser that draws the app for tests and pictures: `CHROMIUM`, or one on PATH; as root on Debian it is installed. */
export function findBrowser(): string {
  const found = process.env.CHROMIUM || onPath(NAMES);
  if (found) return found;
  if (process.getuid?.() === 0 && onPath(['apt-get'])) install();
  const installed = onPath(NAMES);
  if (installed) return installed;
  throw new Error(
    `This needs Chromium and a Chinese font. On Debian: apt-get install ${PACKAGES.join(' ')}. Elsewhere set CHROMIUM to the browser's file.`,
  );
}
