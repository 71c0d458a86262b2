import { chromium } from '@playwright/test';
import type { Measure, Result } from './bench/measure';
import { scrolling } from './bench/scrolling';
import { AppPage } from './browser/AppPage';
import { findBrowser } from './browser/findBrowser';
import { openMall } from './browser/openMall';
import { acceptAgreements } from './browser/visitor';

/** What `npm run bench` measures, one after the other. */
const MEASURES: Measure[] = [scrolling];

async function run(measure: Measure): Promise<Result[]> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const mall = await openMall();
  try {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
    await acceptAgreements(context, mall);
    const page = await context.newPage();
    const app = new AppPage(page);
    await app.start(mall.address);
    return await measure({ app, page, mall });
  } finally {
    await browser.close();
    await mall.close();
  }
}

async function bench() {
  const results: Result[] = [];
  for (const measure of MEASURES) results.push(...(await run(measure)));
  console.table(results);
}

void bench();
