import type { Mall } from '../browser/openMall';
import type { Row } from './Bench';

const SLOWED = 4;
const WORD = '冰箱';
const PRODUCTS = 1000;
/** A hard flick, for half a minute at most. */
const PIXELS_A_FRAME = 80;
const FRAMES = 1800;

/** Scrolls the screen's list down and watches the frames and how many screens of rows are mounted. */
function scrollAndWatch(list: Element, [pixels, frames]: readonly [number, number]) {
  const mountedScreens = () => {
    const tops = Array.from(list.querySelectorAll('img'), (picture) => picture.getBoundingClientRect().top);
    return tops.length / tops.filter((top) => top > 0 && top < window.innerHeight).length;
  };
  return new Promise<{ slow: number; mounted: number; screens: number }>((resolve) => {
    let last = performance.now();
    let slow = 0;
    let mounted = 0;
    let frame = 0;
    const next = (now: number) => {
      if (now - last > 32) slow += 1;
      last = now;
      frame += 1;
      if (frame % 20 === 0) mounted = Math.max(mounted, mountedScreens());
      list.scrollTop += pixels;
      if (frame < frames) requestAnimationFrame(next);
      else
        resolve({ slow: slow / frames, mounted, screens: Math.round(list.scrollTop / window.innerHeight) });
    };
    requestAnimationFrame(next);
  });
}

/** Fills the shop with copies of what is found under the word. */
async function stockUp({ server }: Mall) {
  const { catalogue } = server.state;
  const search = await server.inject(`/api/search?pageNo=1&pageSize=20&q=${encodeURIComponent(WORD)}`);
  const found: { id: number }[] = search.json().entities.data;
  for (let id = 1; id <= PRODUCTS; id++) {
    const one = catalogue.get(found[id % found.length].id);
    if (one) catalogue.set(id, { ...one, item: { ...one.item, id } });
  }
}

export const scroll: Row = {
  name: `A list of ${PRODUCTS} products scrolled, processor slowed ${SLOWED} times`,
  aim: 'under 1 % slow frames, no more than three screens of rows mounted',
  async measure(bench) {
    await stockUp(bench.mall);
    const { app, tools } = await bench.startApp();
    await app.open('SearchList', { q: WORD });
    await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    const list = await app.list();
    const { slow, mounted, screens } = await list.evaluate(scrollAndWatch, [PIXELS_A_FRAME, FRAMES] as const);
    await app.page.context().close();
    return `${(slow * 100).toFixed(1)} % of frames over 32 ms, ${mounted.toFixed(1)} screens of rows mounted, ${screens} screens scrolled`;
  },
};
