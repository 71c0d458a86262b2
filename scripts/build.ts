import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { promisify } from 'node:util';
import { offline } from './steps';

const BUILDS = 'dist/web';
const LOCK = 'dist/web.lock';
const BUILDS_KEPT = 3;

/** Everything that the browser build is made of. */
const SOURCES = [
  'app',
  'design',
  'public',
  'package-lock.json',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
];

const isSource = (file: string) => !/\.test\.tsx?$|^app\/testing\//.test(file);

const filesOf = (source: string): string[] => {
  if (!statSync(source, { throwIfNoEntry: false })?.isDirectory()) return [source];
  const entries = readdirSync(source, { recursive: true, withFileTypes: true });
  return entries.filter((entry) => entry.isFile()).map((entry) => join(entry.parentPath, entry.name));
};

function hashOfSources(): string {
  const hash = createHash('sha1');
  for (const file of SOURCES.flatMap(filesOf).filter(isSource).filter(existsSync).sort()) {
    hash.update(`${file}\0`).update(readFileSync(file));
  }
  return hash.digest('hex').slice(0, 16);
}

const isRunning = (pid: number) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

/** One build at a time in a work tree; the lock of a command that died doesn't count. */
async function withLock<Result>(work: () => Promise<Result>): Promise<Result> {
  mkdirSync('dist', { recursive: true });
  for (;;) {
    try {
      writeFileSync(LOCK, String(process.pid), { flag: 'wx' });
      break;
    } catch {
      const holder = existsSync(LOCK) ? Number(readFileSync(LOCK, 'utf8')) : 0;
      if (holder && !isRunning(holder)) rmSync(LOCK, { force: true });
      else await sleep(100);
    }
  }
  try {
    return await work();
  } finally {
    rmSync(LOCK, { force: true });
  }
}

/** Writes the browser build there; app and mall share one origin. */
export async function exportForBrowser(folder: string, ...flags: string[]) {
  const args = ['expo', 'export', '--platform', 'web', '--output-dir', folder, ...flags];
  try {
    await promisify(execFile)('npx', args, {
      env: { ...process.env, ...offline, CI: '1', EXPO_PUBLIC_MALL: '' },
      maxBuffer: 1 << 26,
    });
  } catch (failure) {
    const { stdout, stderr } = failure as { stdout: string; stderr: string };
    throw new Error(`The browser build failed:\n${stderr || stdout}`);
  }
}

/** Old builds go, except those that a running command may still serve. */
function removeOldBuilds() {
  const age = (name: string) => statSync(join(BUILDS, name)).mtimeMs;
  const builds = readdirSync(BUILDS).sort((a, b) => age(b) - age(a));
  for (const name of builds.slice(BUILDS_KEPT)) rmSync(join(BUILDS, name), { recursive: true, force: true });
}

/** The folder of the browser build that belongs to the sources as they are now; built only when it isn't there. */
export async function buildForBrowser(): Promise<string> {
  const folderOf = (hash: string) => join(BUILDS, hash);
  const known = folderOf(hashOfSources());
  if (existsSync(known)) return known;
  return withLock(async () => {
    for (;;) {
      const hash = hashOfSources();
      if (existsSync(folderOf(hash))) return folderOf(hash);
      const fresh = join('dist', `web-${process.pid}`);
      // Not minified: what fails names its function, as on the phone.
      await exportForBrowser(fresh, '--no-minify');
      // A file that was saved meanwhile may be in the build or not.
      if (hashOfSources() !== hash) continue;
      mkdirSync(BUILDS, { recursive: true });
      renameSync(fresh, folderOf(hash));
      removeOldBuilds();
      return folderOf(hash);
    }
  });
}

if (require.main === module) {
  buildForBrowser().then(console.log, (failure: Error) => {
    console.error(failure.message);
    process.exitCode = 1;
  });
}
