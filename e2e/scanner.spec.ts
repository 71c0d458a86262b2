import { expect, test } from './fixtures';

const LOGIN = '/api/quorvel/user/qr/scan?uuid=7';

test.use({ as: '13800000001' });

test('a QR code opens the confirmation for a login only if the URL is our own', async ({ app, context }) => {
  await context.route('https://evil.example/**', (route) => route.fulfill({ body: 'elsewhere' }));
  await app.open('Camera');
  const otherPage = context.waitForEvent('page');
  await app.type('二维码的内容', `https://evil.example${LOGIN}`);
  await app.tap('识别');
  expect((await otherPage).url()).toContain('evil.example');
  expect(await app.page.getByText('扫码登录确认').filter({ visible: true }).count()).toBe(0);

  await app.open('Camera');
  await app.type('二维码的内容', LOGIN);
  await app.tap('识别');
  await app.waitForText('扫码登录确认');
  await app.tap('确认登录PC');
  await app.settled();
  expect(await app.routes()).not.toContain('Login');
});

test('the camera stops while the screen that a code has opened covers it', async ({ app, page }) => {
  await app.open('Camera');
  await app.type('二维码的内容', 'https://m.yaocen.example/item?itemId=10102');
  await app.tap('识别');
  await app.settled();
  expect(await app.routes()).toEqual(['Home', 'Camera', 'Item']);
  await expect(page.getByPlaceholder('二维码的内容')).toHaveCount(0);
});

test.describe('as a guest', () => {
  test.use({ as: '' });

  test('a guest who closes the login can scan the next code', async ({ app }) => {
    await app.open('Camera');
    await app.type('二维码的内容', 'https://m.yaocen.example/order-list');
    await app.tap('识别');
    await app.tap('关闭');
    await app.type('二维码的内容', 'https://m.yaocen.example/item?itemId=10102');
    await app.tap('识别');
    await expect.poll(() => app.routes()).toEqual(['Home', 'Camera', 'Item']);
  });
});
