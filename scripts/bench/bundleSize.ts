import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Benchmark } from './Bench';

const KB = 1024;

function scriptsOf(folder: string) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return files.filter((file) => /\.(js|hbc)$/.test(file)).map((file) => join(folder, file));
}

const zippedKb = (files: string[]) =>
  Math.round(files.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0) / KB);

export const bundleSize: Benchmark = {
  name: 'Bundle size',
  target: 'browser: 500 KB (gzip) before the first screen',
  async measure({ folders }) {
    const page = readFileSync(join(folders.app, 'index.html'), 'utf8');
    const scripts = scriptsOf(folders.app);
    const atStart = scripts.filter((file) => page.includes(basename(file)));
    const beforeScreen = (name: string) =>
      `${name} ${zippedKb([...atStart, ...scripts.filter((file) => basename(file).startsWith(`${name}-`))])} KB`;
    const android = scriptsOf(folders.android).map((file) => readFileSync(file).length / KB / KB);
    return `browser: ${['Home', 'Item'].map(beforeScreen).join(', ')}; Android ${android[0].toFixed(1)} MB`;
  },
};
