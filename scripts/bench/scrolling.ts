import type { Measure } from './measure';

const CARD = '[aria-label*="配件"]';
const SLOWED = 4;
/** The shop's banner above the goods. */
const HEADER = 100;
/** A good fling, in units a second. */
const SPEED = 2500;
const SECONDS = 12;
const SLOW_FRAME_MS = 32;
const CARDS_IN_ROW = 2;

/** A thousand products, scrolled on a slow phone. */
export const scrolling: Measure = async ({ app, page }) => {
  await app.open('SearchList', { q: '配件' });
  const list = await page.evaluateHandle((card) => {
    let element = document.querySelector(card)?.parentElement;
    while (element && getComputedStyle(element).overflowY !== 'auto') element = element.parentElement;
    return element as HTMLElement;
  }, CARD);

  const isComplete = () =>
    page.evaluate(() => {
      const { data, total } = window.app.getState().search.search.entities;
      return data.length >= total;
    });
  while (!(await isComplete())) {
    await list.evaluate((element) => {
      element.scrollTop = element.scrollHeight;
    });
    await app.settled();
  }
  await list.evaluate((element, header) => {
    element.scrollTop = header;
  }, HEADER);
  await app.settled();

  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const { frames, cards, blanks } = await list.evaluate(
    async (element, { card, header, speed, seconds }) => {
      const seen = { frames: [] as number[], cards: 0, blanks: 0 };
      const { top, bottom, left } = element.getBoundingClientRect();
      const start = performance.now();
      let last = start;
      while (last - start < seconds * 1000) {
        const now = await new Promise<number>(requestAnimationFrame);
        seen.frames.push(now - last);
        last = now;
        seen.cards = Math.max(seen.cards, document.querySelectorAll(card).length);
        // Two points each, so that none falls between two rows.
        const isDrawn = [top, bottom - 40].every((edge) =>
          [20, 30].some((below) => document.elementFromPoint(left + 100, edge + below)?.closest(card)),
        );
        if (!isDrawn) seen.blanks += 1;
        element.scrollTop = header + ((now - start) / 1000) * speed;
      }
      return seen;
    },
    { card: CARD, header: HEADER, speed: SPEED, seconds: SECONDS },
  );
  const share = (count: number) => `${((count / frames.length) * 100).toFixed(1)} %`;
  const slow = frames.filter((frame) => frame > SLOW_FRAME_MS).length;
  return [
    { name: '1,000 products: frames over 32 ms', value: share(slow), aim: '< 1 %' },
    { name: '1,000 products: frames with a blank row', value: share(blanks), aim: '0 %' },
    { name: '1,000 products: rows mounted', value: `${cards / CARDS_IN_ROW}`, aim: '≤ 9' },
  ];
};
