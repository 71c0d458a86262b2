import { expect, test } from './fixtures';

/**
 * Runs in the page. Resolves to the width of the largest image once it hasn't changed for five frames, because the last
 * finger movement is rendered some frames later.
 */
const settledWidth = async () => {
  const measure = () => Math.max(...[...document.images].map((one) => one.getBoundingClientRect().width));
  for (let [width, unchangedFrames] = [measure(), 0]; ; unchangedFrames += 1) {
    await new Promise(requestAnimationFrame);
    const next = measure();
    if (next !== width) [width, unchangedFrames] = [next, 0];
    if (unchangedFrames === 5) return width;
  }
};

test("spreading two fingers enlarges an image, and swiping it doesn't change its size", async ({ app }) => {
  await app.open('Gallery', { section: 'ImageViewers' });
  await app.tap('第二张');
  const width = () => app.frame.evaluate(settledWidth);
  const before = await width();
  await app.moveFingers([
    { from: [185, 400], by: [-90, 0] },
    { from: [205, 400], by: [90, 0] },
  ]);
  const enlarged = await width();
  expect(enlarged).toBeGreaterThan(1.5 * before);
  for (const from of [
    [300, 400],
    [300, 420],
  ] as const)
    await app.moveFingers([{ from: [...from], by: [-60, -60] }]);
  await app.page.waitForTimeout(400);
  expect(await width()).toBe(enlarged);
});
