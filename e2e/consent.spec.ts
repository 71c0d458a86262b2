import { expect, test } from './fixtures';

const ACCEPT = '同意并接受';

test('the login asks for consent once for each version of the agreements', async ({ app, backend }) => {
  const consentButton = app.frame.getByText(ACCEPT, { exact: true });
  await app.open('LoginInner');
  await expect(consentButton).toHaveCount(0);
  await app.back();

  backend.server.state.agreements[6].take_effect_date = backend.server.state.now() - 1000;
  await app.open('LoginInner');
  await app.waitForText(ACCEPT);
  await app.tap('《隐私政策》');
  await expect(consentButton).toBeHidden();
  await app.back();
  await app.tap(ACCEPT);
  await app.back();

  await app.open('LoginInner');
  await expect(consentButton).toHaveCount(0);
});

test('a user who declines the agreements leaves the screen', async ({ app }) => {
  await app.open('Register');
  await app.waitForText(ACCEPT);
  await app.tap('取消');
  expect(await app.routes()).toEqual(['Home']);
  await expect(app.frame.getByText(ACCEPT, { exact: true })).toHaveCount(0);
});

test('an agreement that failed to load can be reloaded', async ({ app, backend }) => {
  backend.addFault('GET /api/quorvel/shop/agreements 500');
  await app.open('Register');
  await app.waitForText('当前网络异常，请稍后重试');
  backend.server.state.faults.length = 0;
  await app.tap('当前网络异常，请稍后重试');
  await expect(app.frame.frameLocator('iframe').getByText('服务内容')).toBeVisible();
});
