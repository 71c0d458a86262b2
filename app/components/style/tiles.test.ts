import { getTileWidth } from './tiles';

const { fround } = Math;

/** Adds up the widths of a row as Android does, with 32-bit numbers. */
const addWidths = (tile: number, columns: number, gap: number) =>
  Array.from({ length: columns - 1 }).reduce<number>(
    (sum) => fround(sum + fround(fround(tile) + gap)),
    fround(tile),
  );

test.each([
  [1080, 2.625, 3, 8, 72],
  [1080, 2.75, 3, 8, 72],
  [1080, 2.625, 3, 0, 48],
  [1116, 2.5, 3, 0, 72],
])(
  'on a screen of %d pixels with density %d, %d tiles with a gap of %d and margins of %d fill the row without wrapping',
  (pixels, density, columns, gap, margin) => {
    const sum = addWidths(getTileWidth(pixels / density - margin, columns, gap), columns, gap);
    const available = fround(fround(pixels / density) - margin);
    expect(sum).toBeLessThanOrEqual(available);
    expect(sum).toBeGreaterThan(available - 0.1);
  },
);
