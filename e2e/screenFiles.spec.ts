import { expect, test } from './fixtures';

const FILE = /\/_expo\/.*\/HelpCenter-\w+\.js$/;

for (const [title, losses] of [
  ['opens a screen even if its file gets lost once', 1],
  ['offers to reload a screen whose file gets lost repeatedly', 2],
] as const) {
  test(title, async ({ app, page }) => {
    let lost = 0;
    await page.route(FILE, (route) => {
      lost += 1;
      return lost > losses ? route.continue() : route.abort();
    });
    await app.open('HelpCenter');
    if (losses > 1) await app.tap('重新加载');
    await app.waitForText('常见问题');
    expect(lost).toBe(losses + 1);
  });
}
