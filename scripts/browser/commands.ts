import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Returns the path of the first of these commands that is on `PATH`. */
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

/** Installs Debian packages, if the user is root on Debian. Check afterwards whether the command exists. */
export function installPackages(...packages: string[]) {
  if (process.getuid?.() !== 0 || !findOnPath('apt-get')) return;
  console.error(`Installing ${packages.join(' and ')} ...`);
  // apt-get prints its own errors.
  const aptGet = (...args: string[]) =>
    spawnSync('apt-get', ['-o', 'DPkg::Lock::Timeout=120', ...args], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  // Ignore errors here: `update` fails if a single source can't be reached, but another one may have the packages.
  aptGet('update');
  aptGet('install', '-y', '--no-install-recommends', ...packages);
}
