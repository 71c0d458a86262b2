import { getTileWidth } from './tiles';

const { fround } = Math;

/** As Android adds them up. */
const sumOf = (tile: number, columns: number, gap: number) =>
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
  'a row of %d pixels, %d to a unit, is filled by %d tiles with %d between and %d beside',
  (pixels, density, columns, gap, beside) => {
    const sum = sumOf(getTileWidth(pixels / density - beside, columns, gap), columns, gap);
    const room = fround(fround(pixels / density) - beside);
    expect(sum).toBeLessThanOrEqual(room);
    expect(sum).toBeGreaterThan(room - 0.1);
  },
);
