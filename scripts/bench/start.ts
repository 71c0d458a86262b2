import type { Page } from '@playwright/test';
import { type Bench, median, ms, type Row } from './Bench';

const RUNS = 7;
const FIRST_DESIGNED_TEXT = '曜岑头条';

/** Milliseconds from the page's start until an element that the XPath names is drawn, by the page's own clock. */
const drawnAfter = (page: Page, xpath: string) =>
  page.evaluate(
    (path) =>
      new Promise<number>((resolve) => {
        const look = () => {
          const found = document.evaluate(path, document, null, XPathResult.BOOLEAN_TYPE).booleanValue;
          if (found) requestAnimationFrame(() => resolve(performance.now()));
          else requestAnimationFrame(look);
        };
        look();
      }),
    xpath,
  );

async function startOnce(bench: Bench, address: string, xpath: string) {
  const page = await bench.newPage();
  await page.addInitScript('globalThis.__name = (value) => value');
  await page.goto(address, { waitUntil: 'commit' });
  const duration = await drawnAfter(page, xpath);
  await page.context().close();
  return duration;
}

export const start: Row = {
  name: 'Start to the first designed content',
  aim: 'within 1.5 times a blank page',
  async measure(bench) {
    const blank: number[] = [];
    const app: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      blank.push(await startOnce(bench, bench.blankMall.address, '//*[@aria-label="blank"]'));
      app.push(await startOnce(bench, bench.mall.address, `//*[text()="${FIRST_DESIGNED_TEXT}"]`));
    }
    const times = (median(app) / median(blank)).toFixed(1);
    return `${ms(median(app))}, ${times} times a blank page (${ms(median(blank))})`;
  },
};
