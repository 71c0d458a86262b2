import { execFileSync } from 'node:child_process';
import { chromium } from '@playwright/test';
import { Bench } from './bench/Bench';
import { buildPlainPages } from './bench/buildPlainPages';
import { checkOut } from './bench/checkOut';
import { draws } from './bench/draws';
import { heap } from './bench/heap';
import { openItem } from './bench/openItem';
import { openOrders } from './bench/openOrders';
import { scroll, scrollOrders, scrollResults } from './bench/scroll';
import { start } from './bench/start';
import { weight } from './bench/weight';
import { findBrowser } from './browser/findBrowser';
import { openMall } from './browser/openMall';
import { exportForBrowser } from './build';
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
  weight,
  draws,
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

/** Prints what was measured beside what we aim for, and judges nothing. */
async function runBench() {
  await build();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const malls = await Promise.all([openMall({ appDir: folders.app }), openMall({ appDir: folders.plain })]);
  // As in a real shop: drawings would be laid out by the page itself.
  malls[0].server.state.handsOutDrawings = false;
  const bench = new Bench(browser, folders, ...malls);
  try {
    for (const { name, aim, measure } of ROWS) {
      const found = await measure(bench).catch((failure: Error) => `not measured: ${failure.message}`);
      console.log(`\n${name}${aim && ` (aim: ${aim})`}\n  ${found}`);
    }
  } finally {
    await browser.close();
    await Promise.all(malls.map((mall) => mall.close()));
  }
}

runBench().catch((failure: Error) => {
  console.error(failure.message);
  process.exitCode = 1;
});
