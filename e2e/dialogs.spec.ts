import { expect, test } from './fixtures';

test('a dialog has a name and gets the focus; Escape closes it and returns the focus to its button', async ({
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

test.describe('logged in', () => {
  test.use({ as: '13800000001' });
  test("a double tap on a dialog's button doesn't press anything below the dialog", async ({ app, page }) => {
    await app.open('OrderList');
    await app.tap('取消订单');
    await page.getByText('取消', { exact: true }).dblclick();
    await app.settled();
    expect(await app.routes()).toEqual(['Home', 'OrderList']);
  });
});
