import { createRandomFall, parseSizes } from './drop';

test('parseSizes ignores everything but sizes such as "60*80"', () => {
  expect(parseSizes([' 60*80 ', '60 * 80', '60x80', 60, '120*90'])).toEqual([
    { width: 60, height: 80 },
    { width: 120, height: 90 },
  ]);
  expect(parseSizes()).toEqual([]);
});

test('createRandomFall starts above the window, and stays within its width', () => {
  const sizes = [{ width: 60, height: 80 }];
  const window = { width: 390, height: 800 };
  expect(createRandomFall(sizes, window, () => 0)).toMatchObject({
    from: -0,
    left: 0,
    tilt: -90,
    milliseconds: 10_000,
  });
  const last = createRandomFall(sizes, window, () => 0.999);
  expect(last.left + last.width).toBeLessThanOrEqual(window.width);
  expect(last.from).toBeGreaterThanOrEqual(-window.height);
  expect(last.milliseconds).toBeGreaterThanOrEqual(5000);
});
