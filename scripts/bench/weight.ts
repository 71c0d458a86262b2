import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Row } from './Bench';

const mb = (bytes: number) => `${(bytes / 2 ** 20).toFixed(1)} MB`;

function script(folder: string) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return readFileSync(join(folder, files.find((file) => /\.(js|hbc)$/.test(file)) ?? ''));
}

export const weight: Row = {
  name: 'Size of the bundles',
  aim: '',
  async measure({ folders }) {
    const browser = script(folders.app);
    const android = script(folders.android);
    return `Android ${mb(android.length)}, browser ${mb(browser.length)} (${mb(gzipSync(browser).length)} packed)`;
  },
};
