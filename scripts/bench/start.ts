import { chromium, type Page } from '@playwright/test';
import { findBrowser } from '../browser/findBrowser';
import type { Mall } from '../browser/openMall';
import { acceptAgreements, letFunctionsIn } from '../browser/visitor';
import { median, ms, PHONE, type Row } from './Bench';

const RUNS = 5;
/** A browser keeps a script in its translated form when it ran twice; a phone has it so from the installation on. */
const STARTS = 3;
/** Time to keep what was seen. */
const REST_MS = 1000;
const BLANK = '//*[@aria-label="blank"]';
const FIRST_DESIGNED = '//*[text()="曜岑头条"]';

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

/** How long somebody new to the app waits at the first start, the second and so on. */
async function waitingTimes(mall: Mall, path: string, xpath: string) {
  const context = await chromium.launchPersistentContext('', { executablePath: findBrowser(), ...PHONE });
  await acceptAgreements(context, mall);
  await letFunctionsIn(context);
  const times: number[] = [];
  while (times.length < STARTS) {
    const page = await context.newPage();
    await page.goto(mall.address + path, { waitUntil: 'commit' });
    times.push(await drawnAfter(page, xpath));
    await page.waitForTimeout(REST_MS);
    await page.close();
  }
  await context.close();
  return times;
}

export const start: Row = {
  name: 'Start to the first designed content',
  aim: 'within 1.5 times a blank page, 3 times at the very first start',
  async measure({ mall, plainMall }) {
    const app: number[][] = [];
    const blank: number[][] = [];
    for (let run = 0; run < RUNS; run++) {
      app.push(await waitingTimes(mall, '/', FIRST_DESIGNED));
      blank.push(await waitingTimes(plainMall, '/blankPage.html', BLANK));
    }
    const compare = (start: number) => {
      const [own, empty] = [app, blank].map((runs) => median(runs.map((times) => times[start])));
      return `${ms(own)}, ${(own / empty).toFixed(1)} times a blank page (${ms(empty)})`;
    };
    return `${compare(STARTS - 1)}\n  the very first start: ${compare(0)}`;
  },
};
