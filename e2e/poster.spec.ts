import { expect, test } from './fixtures';

test.use({ as: '13800000002' });

test('an employee can create a poster and share it', async ({ app }) => {
  await app.open('Gallery', { section: 'Sharing' });
  await app.tap('分享');
  await app.tap('生成海报');
  await expect(app.frame.getByLabel('海报', { exact: true })).toBeVisible();
  await app.tap('微信');
  await app.tap('成功');
  await app.waitForText('分享成功');
  await app.tap('关闭');
  await expect(app.frame.getByLabel('海报', { exact: true })).toHaveCount(0);
});

test("a poster isn't shown if its QR code failed to load", async ({ app, backend }) => {
  backend.addFault('GET /api/quorvel/share/qrcode 500');
  await app.open('Gallery', { section: 'Sharing' });
  await app.tap('商城海报');
  await app.waitForText('海报生成失败');
  await expect(app.frame.getByText('分享海报给好友吧')).toHaveCount(0);
});

for (const [problem, fault] of [
  ['fails', '500'],
  ['takes four seconds', '4000ms'],
]) {
  test(`an item's poster contains the employee's ID even if the request for it ${problem}`, async ({
    app,
    backend,
    page,
  }) => {
    backend.addFault(`POST /api/quorvel/share/track/v2 ${fault}`);
    await app.frame.evaluate(() => void window.app.open('Item', { itemId: 10102 }));
    const code = page.waitForRequest(/share\/qrcode/);
    await app.frame.getByLabel('分享', { exact: true }).click();
    await app.frame.getByText('生成海报').click();
    expect(decodeURIComponent((await code).url())).toContain('/item?itemId=10102&shareId=U1002');
  });
}
