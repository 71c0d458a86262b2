import type { CDPSession } from '@playwright/test';
import type { AppPage } from '../browser/AppPage';
import type { Row } from './Bench';

const SLOWED = 4;
const PIXELS_A_FRAME = 40;
const FRAMES = 400;

/** Scrolls the screen's list down and watches the frames and how many screens of rows are mounted. */
function scrollAndWatch(list: Element, [pixels, frames]: readonly [number, number]) {
  const picturesNow = () =>
    Array.from(list.querySelectorAll('img'), (picture) => picture.getBoundingClientRect()).filter(
      ({ width }) => width > 0,
    );
  /** Rows that wait for their next use may lie anywhere, so that only their number tells. */
  const mountedScreens = (pictures: DOMRect[]) => {
    const seen = pictures.filter(({ top, bottom }) => bottom > 0 && top < window.innerHeight);
    return pictures.length / Math.max(seen.length, 1);
  };
  const hasBlankHalf = (pictures: DOMRect[]) => {
    const { top, bottom } = list.getBoundingClientRect();
    const middle = (top + bottom) / 2;
    const shows = (from: number, to: number) =>
      pictures.some((picture) => picture.top < to && picture.bottom > from);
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
        const pictures = picturesNow();
        mounted = Math.max(mounted, mountedScreens(pictures));
        blank ||= hasBlankHalf(pictures);
      }
      list.scrollTop += pixels;
      if (frame < frames) requestAnimationFrame(next);
      else resolve({ slow: slow / frames, mounted, blank });
    };
    requestAnimationFrame(next);
  });
}

async function scrollSlowed(app: AppPage, tools: CDPSession) {
  await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const seen = await (await app.list()).evaluate(scrollAndWatch, [PIXELS_A_FRAME, FRAMES] as const);
  await app.page.context().close();
  const rows = seen.blank ? 'blank rows seen' : 'no blank row';
  return `${(seen.slow * 100).toFixed(1)} % of frames over 32 ms, ${seen.mounted.toFixed(1)} screens mounted, ${rows}`;
}

/** Scrolls through all pages and back to the first row. */
async function loadAll(app: AppPage) {
  const list = await app.list();
  while (!(await list.evaluate(({ textContent }) => textContent?.includes('没有更多啦')))) {
    await list.evaluate(scrollAndWatch, [2000, 10] as const);
    await app.settled();
  }
  await list.evaluate((element) => element.scrollTo(0, 0));
  await app.settled();
}

const aim = 'under 1 % slow frames, three screens of rows mounted, no blank row';

export const scroll: Row = {
  name: `The recommended products scrolled, processor slowed ${SLOWED} times`,
  aim,
  async measure(bench) {
    const { app, tools } = await bench.startApp();
    return scrollSlowed(app, tools);
  },
};

export const scrollResults: Row = {
  name: `1,000 products of a search scrolled, processor slowed ${SLOWED} times`,
  aim,
  async measure(bench) {
    const { app, tools } = await bench.startApp();
    await app.open('SearchList', { q: '配件' });
    await loadAll(app);
    return scrollSlowed(app, tools);
  },
};

const OLD_SHOPPER = '13800000013';

export const scrollOrders: Row = {
  name: `600 orders scrolled, processor slowed ${SLOWED} times`,
  aim,
  async measure(bench) {
    const { app, tools } = await bench.startApp(OLD_SHOPPER);
    await app.open('OrderList');
    await loadAll(app);
    return scrollSlowed(app, tools);
  },
};
