import { amountFormat } from 'app/core/format/money';
import { getBalance } from 'backend/domain/wallet/transactionHistory';
import type { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';

const EMPLOYEE = 1002;

test.use({ as: '13800000002' });

/**
 * The loaded list of withdrawals. The seed data contain one only from the middle of the month on, so the list may be
 * empty.
 */
const listOfWithdrawals = (app: AppPage) => app.frame.getByText(/^(暂无提现账单哦～|招商银行（0009）)$/);

test('a withdrawal from the Me tab is executed once, even after a double tap', async ({ app, backend }) => {
  const balance = () => getBalance(backend.server.state, EMPLOYEE, 'money');
  const before = balance();
  await app.tap('我');
  await app.tap('余额提现');
  await app.type('提现金额', '88.8');
  await app.tap('立即提现');
  await app.type('请输入支付密码', '123456');
  await app.page.getByText('确定').dblclick();
  await app.waitForText('提现成功');
  await app.settled();
  expect(balance()).toBe(before - 8880);
  await app.back();
  await app.waitForText(amountFormat(balance()));
  await app.tap('我的账单');
  await app.tap('提现');
  await app.waitForText('88.80');
});

test('if the app restarts during a withdrawal, the user is told that it may have succeeded', async ({
  app,
  backend,
}) => {
  await app.open('WalletWithdrawal');
  await app.tap('立即提现');
  await app.type('请输入支付密码', '123456');
  backend.addFault('POST /api/quorvel/newretail/wallet/accounts/withdrawal hang');
  const sent = app.page.waitForRequest(/accounts\/withdrawal/);
  await app.page.getByText('确定').click();
  await sent;
  await app.reload();
  await app.open('WalletWithdrawal');
  await app.waitForText('上次提现结果未知');
  await app.tap('去查看');
  await expect(listOfWithdrawals(app)).toBeVisible();
  await app.back();
  await app.tap('立即提现');
  await app.waitForText('请输入支付密码');
});

test('a locked payment password can be replaced by a new one', async ({ app }) => {
  const withdrawWith = async (password: string) => {
    await app.type('请输入支付密码', password);
    await app.tap('确定');
  };
  await app.open('WalletWithdrawal');
  await app.tap('立即提现');
  await withdrawWith('111111');
  await app.waitForText('还可以输入2次');
  await app.tap('重试');
  await withdrawWith('222222');
  await app.tap('重试');
  await withdrawWith('333333');
  await app.waitForText('密码已锁，请2个小时后重试。');
  await app.tap('确定');

  await app.tap('立即提现');
  await app.tap('忘记支付密码？');
  await app.type('请输入图片验证码', 'abcd');
  await app.tap('发送验证码');
  await app.type('请输入短信验证码', '123456');
  await app.tap('下一步');
  await app.type('请输入密码', '135790');
  await app.type('请再次输入密码', '135790');
  await app.tap('确认');
  await app.waitForText('支付密码已成功找回！');
  await app.tap('确定');

  await app.tap('立即提现');
  await withdrawWith('135790');
  await app.waitForText('提现成功');
});

test("a user can replace their bank card after entering the bank's SMS code", async ({ app }) => {
  await app.open('BankCardList');
  await app.tap('删除');
  await app.tap('确定');
  await app.waitForText('银行卡删除成功');
  await app.tap('确定');
  await app.tap('添加银行卡');
  await app.tap('请输入开户银行关键词');
  await app.type('请输入开户银行关键字', '工商');
  await app.tap('中国工商银行');
  await app.type('请输入银行卡号', '6222020000000002');
  await app.tap('提交');
  await app.type('请输入验证码', '123456');
  await app.tap('确认');
  await app.waitForText('绑卡成功！');
  await app.tap('确定');
  await app.tap('余额提现');
  await app.waitForText('中国工商银行（尾号0002）');
});

test.describe('with a link to the withdrawals of a shop', () => {
  test.use({ as: '13800000005', edition: 'web', link: '/BillFlow?kind=withdrawal' });

  test('a link to the withdrawals of a shop works, although the user is known only after the login check', async ({
    app,
  }) => {
    await app.waitForText('货款');
    await expect(listOfWithdrawals(app)).toBeVisible();
  });
});
