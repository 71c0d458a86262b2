export interface DropSize {
  width: number;
  height: number;
}

/** Parses sizes such as "60*80". Ignores invalid ones. */
export const parseSizes = (texts: readonly unknown[] = []): DropSize[] =>
  texts.flatMap((text) => {
    const [, width, height] = (typeof text === 'string' && /^(\d+)\*(\d+)$/.exec(text.trim())) || [];
    return width ? [{ width: Number(width), height: Number(height) }] : [];
  });

const SLOWEST_S = 10;
const FASTEST_S = 5;
const MAX_TILT = 90;

/** Returns a random size, position, tilt and duration for an image that falls from above the window to its bottom. */
export function createRandomFall(
  sizes: readonly DropSize[],
  window: { width: number; height: number },
  random = Math.random,
) {
  const size = sizes[Math.floor(random() * sizes.length)];
  const from = -Math.round(window.height * random());
  const seconds = SLOWEST_S - (SLOWEST_S - FASTEST_S) * random();
  return {
    ...size,
    from,
    left: Math.round((window.width - size.width) * random()),
    tilt: Math.round(MAX_TILT * (2 * random() - 1)),
    milliseconds: (seconds * 1000 * (window.height - from)) / window.height,
  };
}
