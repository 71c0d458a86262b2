import { expect, test } from './fixtures';

test('what is open has a name, and the focus until Escape closes it; then its button has it', async ({
  app,
  page,
}) => {
  await app.open('Gallery', { section: 'Dialogs' });
  const dialog = (name: string) => page.getByRole('dialog', { name });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.tap('Modal');
  await expect(dialog('选择送货时间')).toBeFocused();
  await app.tap('打开底部弹层');
  await expect(dialog('第 1 层')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button('打开底部弹层')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button('Modal')).toBeFocused();
});

test.describe('over the orders', () => {
  test.use({ as: '13800000001' });
  test('the second of two quick taps opens nothing that lay under the dialog', async ({ app, page }) => {
    await app.open('OrderList');
    await app.tap('取消订单');
    await page.getByText('取消', { exact: true }).dblclick();
    await app.settled();
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
  });
});
