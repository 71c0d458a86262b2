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

/** The platform that the bundle runs on. */
type Platform = 'web' | 'android';

/** The edition of the app. Browsers can run both, because the Android edition also has a browser build. */
export type Edition = 'android' | 'web';

/** The default edition, from `EXPO_PUBLIC_EDITION`. */
const selectedEdition: Edition = process.env.EXPO_PUBLIC_EDITION === 'web' ? 'web' : 'android';

const MAX_BUILDS = 3;

/** Files and folders that the build depends on. */
const SOURCES = [
  'app',
  'cms',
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

/**
 * Makes sure that only one process at a time creates a build of this kind. Ignores the lock of a process that has
 * crashed.
 */
async function withLock<Result>(kind: string, work: () => Promise<Result>): Promise<Result> {
  const lock = `dist/${kind}.lock`;
  mkdirSync('dist', { recursive: true });
  for (;;) {
    try {
      writeFileSync(lock, String(process.pid), { flag: 'wx' });
      break;
    } catch {
      const holder = existsSync(lock) ? Number(readFileSync(lock, 'utf8')) : 0;
      if (holder && !isRunning(holder)) rmSync(lock, { force: true });
      else await sleep(100);
    }
  }
  try {
    return await work();
  } finally {
    rmSync(lock, { force: true });
  }
}

interface Export {
  platform: Platform;
  edition?: Edition;
  folder: string;
  flags: string[];
  serverUrl?: string;
}

async function exportApp({ platform, edition, folder, flags, serverUrl }: Export) {
  const args = ['expo', 'export', '--platform', platform, '--output-dir', folder, ...flags];
  // Omit the variable for the Android edition, because that is its default.
  const setting = edition === 'web' ? edition : undefined;
  try {
    await promisify(execFile)('npx', args, {
      env: {
        ...process.env,
        ...offline,
        CI: '1',
        EXPO_PUBLIC_BACKEND_URL: serverUrl,
        EXPO_PUBLIC_EDITION: setting,
      },
      maxBuffer: 1 << 26,
    });
  } catch (failure) {
    const { stdout, stderr } = failure as { stdout: string; stderr: string };
    throw new Error(`The ${platform} build failed:\n${stderr || stdout}`);
  }
}

/** Writes a browser build to the folder. The local backend serves both the app and the API. */
export const exportForBrowser = (folder: string, edition: Edition, ...flags: string[]) =>
  exportApp({ platform: 'web', edition, folder, flags, serverUrl: '' });

/** Deletes old builds, but keeps the newest ones, because a running command may still serve them. */
function removeOldBuilds(builds: string) {
  const age = (name: string) => statSync(join(builds, name)).mtimeMs;
  const names = readdirSync(builds).sort((a, b) => age(b) - age(a));
  for (const name of names.slice(MAX_BUILDS)) rmSync(join(builds, name), { recursive: true, force: true });
}

/** Returns the folder of the build for the current source code. Creates the build only if it doesn't exist yet. */
async function build(kind: string, write: (folder: string) => Promise<void>): Promise<string> {
  const builds = `dist/${kind}`;
  const cachedBuild = join(builds, hashOfSources());
  if (existsSync(cachedBuild)) return cachedBuild;
  return withLock(kind, async () => {
    for (;;) {
      const hash = hashOfSources();
      const folder = join(builds, hash);
      if (existsSync(folder)) return folder;
      const fresh = join('dist', `${kind}-${process.pid}`);
      await write(fresh);
      // A source file has changed during the build, so build again.
      if (hashOfSources() !== hash) continue;
      mkdirSync(builds, { recursive: true });
      renameSync(fresh, folder);
      removeOldBuilds(builds);
      return folder;
    }
  });
}

// Don't minify, so that stack traces contain function names.
export const buildForBrowser = (edition = selectedEdition) =>
  build(edition === 'web' ? 'web-edition' : 'web', (folder) =>
    exportForBrowser(folder, edition, '--no-minify'),
  );

/** Returns the path of the Android release bundle. It is JavaScript, not yet compiled to Hermes bytecode. */
export async function buildForPhone(): Promise<string> {
  const scripts = join(
    await build('android', (folder) =>
      exportApp({ platform: 'android', folder, flags: ['--no-minify', '--no-bytecode', '--source-maps'] }),
    ),
    '_expo/static/js/android',
  );
  return join(scripts, readdirSync(scripts).find((name) => name.endsWith('.js')) ?? '');
}

if (require.main === module) {
  buildForBrowser().then(console.log, (failure: Error) => {
    console.error(failure.message);
    process.exitCode = 1;
  });
}
