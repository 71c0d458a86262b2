import { execFileSync } from 'node:child_process';
import { chromium } from '@playwright/test';
import { Bench } from './bench/Bench';
import { buildPlainPages } from './bench/buildPlainPages';
import { bundleSize } from './bench/bundleSize';
import { checkOut } from './bench/checkOut';
import { heap } from './bench/heap';
import { openItem } from './bench/openItem';
import { openOrders } from './bench/openOrders';
import { renders } from './bench/renders';
import { scroll, scrollOrders, scrollResults } from './bench/scroll';
import { start } from './bench/start';
import { findBrowser } from './browser/findBrowser';
import { startBackend } from './browser/startBackend';
import { exportForBrowser } from './build';
import { readArguments } from './commandLine';
import { offline } from './steps';

const ROWS = [
  start,
  openItem,
  openOrders,
  checkOut,
  scroll,
  scrollResults,
  scrollOrders,
  heap,
  bundleSize,
  renders,
];
const folders = { app: 'dist/bench/app', plain: 'dist/bench/plain', android: 'dist/bench/android' };

async function build() {
  console.log('Building the releases ...');
  await exportForBrowser(folders.app, 'android');
  await buildPlainPages(folders.plain);
  execFileSync('expo', ['export', '--platform', 'android', '--output-dir', folders.android], {
    env: { ...process.env, ...offline, CI: '1' },
    stdio: 'ignore',
  });
}

/** Prints each measurement next to its target. It doesn't fail if a target is missed. */
async function runBench() {
  readArguments(
    'npm run bench     measures the start, the speed of lists and screens, memory and bundle size of release builds',
  );
  await build();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const backends = await Promise.all([
    startBackend({ appDir: folders.app }),
    startBackend({ appDir: folders.plain }),
  ]);
  // Use PNG images as in production, because rendering SVG takes the page longer.
  backends[0].server.state.canSendSvg = false;
  const bench = new Bench(browser, folders, ...backends);
  try {
    for (const { name, target, measure } of ROWS) {
      const found = await measure(bench).catch((failure: Error) => `not measured: ${failure.message}`);
      console.log(`\n${name}${target && ` (aim: ${target})`}\n  ${found}`);
    }
  } finally {
    await browser.close();
    await Promise.all(backends.map((backend) => backend.close()));
  }
}

runBench().catch((failure: Error) => {
  console.error(failure.message);
  process.exitCode = 1;
});
