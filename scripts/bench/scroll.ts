import type { Row } from './Bench';

const SLOWED = 4;
const PIXELS_A_FRAME = 40;
const FRAMES = 400;

/** Scrolls the screen's list down and watches the frames and how many screens of rows are mounted. */
function scrollAndWatch([pixels, frames]: readonly [number, number]) {
  const height = (element: Element) =>
    element.checkVisibility() && /auto|scroll/.test(getComputedStyle(element).overflowY)
      ? element.scrollHeight
      : 0;
  const list = Array.from(document.querySelectorAll('*')).reduce((a, b) => (height(b) > height(a) ? b : a));
  const mountedScreens = () => {
    const pictures = Array.from(list.querySelectorAll('img'), (picture) => picture.getBoundingClientRect());
    const tops = pictures.filter(({ width }) => width > 0).map(({ top }) => top);
    return (Math.max(...tops) - Math.min(...tops)) / window.innerHeight;
  };
  return new Promise<{ slow: number; mounted: number }>((resolve) => {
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
      else resolve({ slow: slow / frames, mounted });
    };
    requestAnimationFrame(next);
  });
}

export const scroll: Row = {
  name: `The recommended products scrolled, processor slowed ${SLOWED} times`,
  aim: 'under 1 % slow frames, three screens of rows mounted',
  async measure(bench) {
    const { app, tools } = await bench.startApp();
    await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    const { slow, mounted } = await app.frame.evaluate(scrollAndWatch, [PIXELS_A_FRAME, FRAMES] as const);
    await app.page.context().close();
    return `${(slow * 100).toFixed(1)} % of frames over 32 ms, ${mounted.toFixed(1)} screens mounted`;
  },
};
