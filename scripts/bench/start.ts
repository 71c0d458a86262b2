import { chromium, type Page } from '@playwright/test';
import { acceptAgreements, allowNamedFunctions } from '../browser/browserSetup';
import { findBrowser } from '../browser/findBrowser';
import type { RunningBackend } from '../browser/startBackend';
import { type Benchmark, formatMs, phoneContext } from './Bench';

const RUNS = 5;
/**
 * How often to start the app. After two runs a browser caches the compiled script, which a phone has from the start.
 */
const STARTS = 3;
/** Gives the browser time to write its cache. */
const REST_MS = 1000;
const BLANK = '//*[@aria-label="blank"]';
const FIRST_CONTENT = '//*[text()="曜岑头条"]';

/** Returns the milliseconds from the start of the page until an element matches the XPath. */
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
  renderTime: number;
  /** Processor time of the page, without waiting for other processes. */
  cpuTime: number;
}

/** Measures several starts in a new browser profile: the first one has no cache. */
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
    await page.goto(backend.url + path, { waitUntil: 'commit' });
    const renderTime = await measureRenderTime(page, xpath);
    const { metrics } = await tools.send('Performance.getMetrics');
    const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    starts.push({ renderTime, cpuTime: seconds * 1000 });
    await page.waitForTimeout(REST_MS);
    await page.close();
  }
  await context.close();
  return starts;
}

export const start: Benchmark = {
  name: 'Start of the app: until the first content of the home page is visible',
  target: 'at most 1.5 times as long as a blank page; 3 times at the first start',
  async measure({ backend, plainBackend }) {
    const app: Started[][] = [];
    const blank: Started[][] = [];
    for (let run = 0; run < RUNS; run++) {
      app.push(await measureStarts(backend, '/', FIRST_CONTENT));
      blank.push(await measureStarts(plainBackend, '/blankPage.html', BLANK));
    }
    /** Compare the fastest runs, because a busy machine can only make them slower. */
    const compare = (start: number, what: keyof Started) => {
      const [own, empty] = [app, blank].map((runs) => Math.min(...runs.map((starts) => starts[start][what])));
      return `${formatMs(own)}, ${(own / empty).toFixed(1)} times a blank page (${formatMs(empty)})`;
    };
    const describe = (start: number) =>
      `${compare(start, 'renderTime')}; processor time ${compare(start, 'cpuTime')}`;
    return `${describe(STARTS - 1)}\n  first start: ${describe(0)}`;
  },
};
