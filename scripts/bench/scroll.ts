import { AppPage } from '../browser/AppPage';
import { allowNamedFunctions } from '../browser/browserSetup';
import type { Bench, Benchmark } from './Bench';

const SLOWDOWN = 4;
const PIXELS_PER_FRAME = 40;
const ROUNDS = 4;
const FRAMES_PER_ROUND = 100;

/**
 * Runs in the page. Scrolls down the list, and measures slow frames, blank areas and how many screens of rows are
 * mounted.
 */
function scrollAndWatch(list: Element, [pixels, frames]: readonly [number, number]) {
  const getImages = () =>
    Array.from(list.querySelectorAll('img'), (image) => image.getBoundingClientRect()).filter(
      ({ width }) => width > 0,
    );
  /**
   * Returns how many screens of rows are mounted. This is estimated from the number of images, because the list may
   * place unused rows anywhere.
   */
  const mountedScreens = (images: DOMRect[]) => {
    const measurements = images.filter(({ top, bottom }) => bottom > 0 && top < window.innerHeight);
    return images.length / Math.max(measurements.length, 1);
  };
  const hasBlankHalf = (images: DOMRect[]) => {
    const { top, bottom } = list.getBoundingClientRect();
    const middle = (top + bottom) / 2;
    const shows = (from: number, to: number) => images.some((image) => image.top < to && image.bottom > from);
    return !shows(top, middle) || !shows(middle, bottom);
  };
  return new Promise<{ slow: number; mounted: number; blank: boolean }>((resolve) => {
    let last = performance.now();
    let slow = 0;
    let mounted = 0;
    let blank = false;
    let frame = 0;
    const next = (now: number) => {
      if (now - last > 32) slow += 1;
      last = now;
      frame += 1;
      if (frame % 20 === 0) {
        const images = getImages();
        mounted = Math.max(mounted, mountedScreens(images));
        blank ||= hasBlankHalf(images);
      }
      list.scrollTop += pixels;
      if (frame < frames) requestAnimationFrame(next);
      else resolve({ slow, mounted, blank });
    };
    requestAnimationFrame(next);
  });
}

/** Returns a function that scrolls the list further down and measures it, with a slower processor. */
async function createSlowScroller(app: AppPage) {
  const list = await app.list();
  const tools = await app.page.context().newCDPSession(app.page);
  const slowDown = (rate: number) => tools.send('Emulation.setCPUThrottlingRate', { rate });
  return async () => {
    await slowDown(SLOWDOWN);
    const measurements = await list.evaluate(scrollAndWatch, [PIXELS_PER_FRAME, FRAMES_PER_ROUND] as const);
    await slowDown(1);
    return measurements;
  };
}

async function openPlainList(bench: Bench) {
  const page = await bench.newPage();
  await allowNamedFunctions(page);
  await page.goto(`${bench.plainBackend.url}/plainList.html`);
  await page.getByLabel('row 1', { exact: true }).waitFor();
  return new AppPage(page);
}

const getSlowShare = (measurements: { slow: number }[]) =>
  `${((measurements.reduce((sum, { slow }) => sum + slow, 0) / (ROUNDS * FRAMES_PER_ROUND)) * 100).toFixed(1)} %`;

/** Alternates between the app's list and a plain list of the same library, so that a busy machine slows both down. */
async function scrollInTurns(bench: Bench, app: AppPage) {
  const plain = await openPlainList(bench);
  const [scrollApp, scrollPlain] = [await createSlowScroller(app), await createSlowScroller(plain)];
  const measurements = [];
  const plainMeasurements = [];
  while (measurements.length < ROUNDS) {
    measurements.push(await scrollApp());
    plainMeasurements.push(await scrollPlain());
  }
  await Promise.all([app, plain].map(({ page }) => page.context().close()));
  const mounted = Math.max(...measurements.map((run) => run.mounted)).toFixed(1);
  const rows = measurements.some(({ blank }) => blank) ? 'some rows were blank' : 'no blank rows';
  return `${getSlowShare(measurements)} of frames over 32 ms, ${getSlowShare(plainMeasurements)} in a plain list; ${mounted} screens mounted, ${rows}`;
}

/** Scrolls down until all pages are loaded, then back to the first row. */
async function loadAll(app: AppPage) {
  const list = await app.list();
  while (!(await list.evaluate(({ textContent }) => textContent?.includes('没有更多啦')))) {
    await list.evaluate(scrollAndWatch, [2000, 10] as const);
    await app.settled();
  }
  await list.evaluate((element) => element.scrollTo(0, 0));
  await app.settled();
}

const target =
  'less than 1 % slow frames if a plain list has none, at most three screens of rows mounted, no blank rows';

export const scroll: Benchmark = {
  name: `Scrolling the recommended products, on a ${SLOWDOWN} times slower processor`,
  target,
  async measure(bench) {
    const { app } = await bench.startApp();
    return scrollInTurns(bench, app);
  },
};

export const scrollResults: Benchmark = {
  name: `Scrolling 1,000 search results, on a ${SLOWDOWN} times slower processor`,
  target,
  async measure(bench) {
    const { app } = await bench.startApp();
    await app.open('SearchList', { q: '配件' });
    await loadAll(app);
    return scrollInTurns(bench, app);
  },
};

const USER_WITH_MANY_ORDERS = '13800000013';

export const scrollOrders: Benchmark = {
  name: `Scrolling 600 orders, on a ${SLOWDOWN} times slower processor`,
  target,
  async measure(bench) {
    const { app } = await bench.startApp(USER_WITH_MANY_ORDERS);
    await app.open('OrderList');
    await loadAll(app);
    return scrollInTurns(bench, app);
  },
};
