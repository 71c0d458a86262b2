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

test("the page isn't reloaded if a file fails to load while another one is loading", async ({
  app,
  page,
}) => {
  const otherFile = /\/_expo\/.*\/Cart-\w+\.js$/;
  await page.route(otherFile, async (route) => {
    for (const _ of ['failed request', 'retry']) await page.waitForRequest(FILE);
    await route.continue();
  });
  await page.waitForRequest(otherFile);
  await page.route(FILE, (route) => route.abort(), { times: 1 });
  let isReloaded = false;
  page.on('domcontentloaded', () => {
    isReloaded = true;
  });
  await app.open('HelpCenter');
  await app.waitForText('常见问题');
  expect(isReloaded).toBe(false);
});
