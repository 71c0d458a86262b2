import { expect, journey } from './journey';

journey(
  'two fingers draw a picture apart, and one that moves it quickly leaves its size',
  async ({ app }) => {
    await app.open('Gallery', { section: 'Viewer' });
    await app.tap('第二张');
    const width = () =>
      app.frame.evaluate(() =>
        Math.max(...[...document.images].map((one) => one.getBoundingClientRect().width)),
      );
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
  },
);
