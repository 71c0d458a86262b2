import { chromium, type Page } from '@playwright/test';
import { findBrowser } from '../browser/findBrowser';
import type { Mall } from '../browser/openMall';
import { acceptAgreements, letFunctionsIn } from '../browser/visitor';
import { ms, PHONE, type Row } from './Bench';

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

interface Started {
  waited: number;
  /** What the page itself had to do, without its waits for the processor. */
  worked: number;
}

/** How it goes for somebody new to the app at the first start, the second and so on. */
async function startSome(mall: Mall, path: string, xpath: string) {
  const context = await chromium.launchPersistentContext('', { executablePath: findBrowser(), ...PHONE });
  await acceptAgreements(context, mall);
  await letFunctionsIn(context);
  const starts: Started[] = [];
  while (starts.length < STARTS) {
    const page = await context.newPage();
    const tools = await context.newCDPSession(page);
    await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
    await page.goto(mall.address + path, { waitUntil: 'commit' });
    const waited = await drawnAfter(page, xpath);
    const { metrics } = await tools.send('Performance.getMetrics');
    const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    starts.push({ waited, worked: seconds * 1000 });
    await page.waitForTimeout(REST_MS);
    await page.close();
  }
  await context.close();
  return starts;
}

export const start: Row = {
  name: 'Start to the first designed content',
  aim: 'within 1.5 times a blank page, 3 times at the very first start',
  async measure({ mall, plainMall }) {
    const app: Started[][] = [];
    const blank: Started[][] = [];
    for (let run = 0; run < RUNS; run++) {
      app.push(await startSome(mall, '/', FIRST_DESIGNED));
      blank.push(await startSome(plainMall, '/blankPage.html', BLANK));
    }
    /** The best runs: a busy machine only adds to them. */
    const compare = (start: number, what: keyof Started) => {
      const [own, empty] = [app, blank].map((runs) => Math.min(...runs.map((starts) => starts[start][what])));
      return `${ms(own)}, ${(own / empty).toFixed(1)} times a blank page (${ms(empty)})`;
    };
    const tell = (start: number) => `${compare(start, 'waited')}; of work ${compare(start, 'worked')}`;
    return `${tell(STARTS - 1)}\n  the very first start: ${tell(0)}`;
  },
};
