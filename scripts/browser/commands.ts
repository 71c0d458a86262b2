import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The file of the first of these commands that is here. */
export function findOnPath(...names: string[]): string | undefined {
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

/** Installs what is missing, as root on Debian. Whether that worked is for the caller to see. */
export function installPackages(...packages: string[]) {
  if (process.getuid?.() !== 0 || !findOnPath('apt-get')) return;
  console.error(`Installing ${packages.join(' and ')} ...`);
  // It says itself what went wrong.
  const aptGet = (...args: string[]) =>
    spawnSync('apt-get', ['-o', 'DPkg::Lock::Timeout=120', ...args], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  // It fails for a single source that can't be reached; the others may have the packages.
  aptGet('update');
  aptGet('install', '-y', '--no-install-recommends', ...packages);
}
