import { expect, test } from './fixtures';

/** Runs in the page: how wide the largest picture is once it stands. The fingers' last move is drawn some frames later. */
const settledWidth = async () => {
  const measure = () => Math.max(...[...document.images].map((one) => one.getBoundingClientRect().width));
  for (let [width, looks] = [measure(), 0]; ; looks += 1) {
    await new Promise(requestAnimationFrame);
    const next = measure();
    if (next !== width) [width, looks] = [next, 0];
    if (looks === 5) return width;
  }
};

test('two fingers draw a picture apart, and one that moves it quickly leaves its size', async ({ app }) => {
  await app.open('Gallery', { section: 'Viewer' });
  await app.tap('第二张');
  const width = () => app.frame.evaluate(settledWidth);
  const before = await width();
  await app.moveFingers([
    { from: [185, 400], by: [-90, 0] },
    { from: [205, 400], by: [90, 0] },
  ]);
  const drawnApart = await width();
  expect(drawnApart).toBeGreaterThan(1.5 * before);
  for (const from of [
    [300, 400],
    [300, 420],
  ] as const)
    await app.moveFingers([{ from: [...from], by: [-60, -60] }]);
  await app.page.waitForTimeout(400);
  expect(await width()).toBe(drawnApart);
});
