import { expect, test } from './fixtures';

const FILE = /\/_expo\/.*\/HelpCenter-\w+\.js$/;

for (const [title, failures] of [
  ['a screen opens even if its file fails to load once', 1],
  ['a screen whose file fails to load twice can be reloaded', 2],
] as const) {
  test(title, async ({ app, page }) => {
    let requests = 0;
    await page.route(FILE, (route) => {
      requests += 1;
      return requests > failures ? route.continue() : route.abort();
    });
    await app.open('HelpCenter');
    if (failures > 1) await app.tap('重新加载');
    await app.waitForText('常见问题');
    expect(requests).toBe(failures + 1);
  });
}
