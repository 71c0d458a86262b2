import { chromium, type Page } from '@playwright/test';
import { acceptAgreements, allowNamedFunctions } from '../browser/browserSetup';
import { findBrowser } from '../browser/findBrowser';
import type { RunningBackend } from '../browser/startBackend';
import { type Benchmark, formatMs, phoneContext } from './Bench';

const RUNS = 5;
/** A browser keeps a script in its translated form when it ran twice; a phone has it so from the installation on. */
const STARTS = 3;
/** Time to keep what was seen. */
const REST_MS = 1000;
const BLANK = '//*[@aria-label="blank"]';
const FIRST_DESIGNED = '//*[text()="曜岑头条"]';

/** Milliseconds from the page's start until an element that the XPath names is drawn, by the page's own clock. */
const measureRenderTime = (page: Page, xpath: string) =>
  page.evaluate(
    (path) =>
      new Promise<number>((resolve) => {
        const checkAgain = () => {
          const found = document.evaluate(path, document, null, XPathResult.BOOLEAN_TYPE).booleanValue;
          if (found) requestAnimationFrame(() => resolve(performance.now()));
          else requestAnimationFrame(checkAgain);
        };
        checkAgain();
      }),
    xpath,
  );

interface Started {
  waited: number;
  /** What the page itself had to do, without its waits for the processor. */
  worked: number;
}

/** How it goes for somebody new to the app at the first start, the second and so on. */
async function measureStarts(backend: RunningBackend, path: string, xpath: string) {
  const context = await chromium.launchPersistentContext('', {
    executablePath: findBrowser(),
    ...phoneContext,
  });
  await acceptAgreements(context, backend);
  await allowNamedFunctions(context);
  const starts: Started[] = [];
  while (starts.length < STARTS) {
    const page = await context.newPage();
    const tools = await context.newCDPSession(page);
    await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
    await page.goto(backend.address + path, { waitUntil: 'commit' });
    const waited = await measureRenderTime(page, xpath);
    const { metrics } = await tools.send('Performance.getMetrics');
    const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    starts.push({ waited, worked: seconds * 1000 });
    await page.waitForTimeout(REST_MS);
    await page.close();
  }
  await context.close();
  return starts;
}

export const start: Benchmark = {
  name: 'Start to the first designed content',
  target: 'within 1.5 times a blank page, 3 times at the very first start',
  async measure({ backend, plainBackend }) {
    const app: Started[][] = [];
    const blank: Started[][] = [];
    for (let run = 0; run < RUNS; run++) {
      app.push(await measureStarts(backend, '/', FIRST_DESIGNED));
      blank.push(await measureStarts(plainBackend, '/blankPage.html', BLANK));
    }
    /** The best runs: a busy machine only adds to them. */
    const compare = (start: number, what: keyof Started) => {
      const [own, empty] = [app, blank].map((runs) => Math.min(...runs.map((starts) => starts[start][what])));
      return `${formatMs(own)}, ${(own / empty).toFixed(1)} times a blank page (${formatMs(empty)})`;
    };
    const tell = (start: number) => `${compare(start, 'waited')}; of work ${compare(start, 'worked')}`;
    return `${tell(STARTS - 1)}\n  the very first start: ${tell(0)}`;
  },
};
