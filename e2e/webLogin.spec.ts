import { AccountStatus, PayeeType } from 'app/domain/merchant';
import { startBankVerification } from 'backend/domain/wallet/bankVerification';
import { toBankAccount } from 'backend/domain/wallet/wallets';
import { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';
import { AGREEMENT_TEXT, fillLoginForm, logInByCode } from './logInByCode';

test.use({ edition: 'web' });

test.describe("with a social account that isn't linked yet", () => {
  test.use({ link: '/social-signup?code=unknown' });

  test('a user can link their social account by logging in', async ({ app, page }) => {
    await app.tap('立即关联');
    await app.type('账号', '13800000001');
    await app.type('密码', 'Aa123456');
    await app.tap('确定');
    await app.waitForText('限时秒杀');
    expect(page.url()).not.toContain('code');
  });
});

test.describe('with a link to the profile', () => {
  test.use({ link: '/InfoSetting' });

  test('a guest reaches the linked profile after logging in', async ({ app }) => {
    await logInByCode(app, '13800000001');
    await app.waitForText('1990-05-20');
    expect(await app.routes()).toEqual(['Home', 'InfoSetting']);
  });
});

const blockCookies = () => {
  Object.defineProperty(navigator, 'cookieEnabled', { value: false });
  const get = () => {
    throw new DOMException('Refused', 'SecurityError');
  };
  for (const storage of ['localStorage', 'sessionStorage']) Object.defineProperty(window, storage, { get });
};

test('a visitor whose browser blocks cookies can browse, and sees a message when logging in', async ({
  app,
  backend,
}) => {
  await app.page.addInitScript(blockCookies);
  await app.start(`${backend.url}/item?itemId=10102`);
  await app.open('Item', { itemId: 10101 });
  await app.back();
  await app.waitForText('已售2317台');
  await app.open('Login');
  await app.tap('登录');
  await app.tap('同意并接受');
  await app.type('手机号', '13800000001');
  await app.type('短信验证码', '123456');
  await app.tap('登录');
  await app.waitForText('您的浏览器禁用了Cookie');
  expect(await app.routes()).toContain('Login');
});

test.describe('with a seller agreement that has to be accepted', () => {
  test.use({ as: '13800000006', link: '/item?itemId=10102' });

  test('after declining the seller agreement, back skips it', async ({ app }) => {
    await app.tap('不同意');
    await expect.poll(() => app.routes()).toEqual(['Home']);
    await app.back();
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });
});

test('after the owner has verified a bank account, back skips the onboarding screens', async ({
  backend,
  openOtherPhone,
}) => {
  const { state } = backend.server;
  const detail = {
    ...state.sellerAccounts[57].detail,
    type: PayeeType.person,
    cpcnStatus: AccountStatus.unconfirmed,
  };
  state.sellerAccounts[58] = { hasAcceptedAgreement: true, detail };
  startBankVerification(state, 1006, toBankAccount(detail.type, detail.payInfoMap ?? {}));

  const app = await openOtherPhone('13800000006');
  await app.tap('认证校验');
  await app.reload();
  await app.type('请输入验证码', '123456');
  await app.tap('确认');
  await app.tap('确定');
  expect(await app.routes()).toEqual(['Me']);
  await app.back();
  await expect.poll(() => app.routes()).toEqual(['Home']);
  await app.open('Me');
  await app.waitForText('孙雅静');
});

test.describe('after another user has logged in', () => {
  test.use({ as: '13800000001', link: '/Address' });

  test('going back to an earlier page shows the data of the new user', async ({ app, page, backend }) => {
    await app.waitForText('林小满');
    await app.start(`${backend.url}/me?token=login-13800000002`);
    await app.waitForText('周明远');
    await page.goBack();
    await app.waitForText('周明远');
    await expect(app.frame.getByText('林小满')).toHaveCount(0);
  });

  test('a page in another browser tab switches to the new user, or to the login after a logout', async ({
    app,
    page,
    backend,
  }) => {
    const other = new AppPage(await page.context().newPage());
    const returnTo = (state: object) =>
      expect
        .poll(() =>
          app.frame.evaluate(() => {
            document.dispatchEvent(new Event('visibilitychange'));
            const { user, router } = window.app.getState();
            return { person: user.userId, route: router.currentRoute };
          }),
        )
        .toEqual(state);
    await other.start(`${backend.url}/UserSetting`);
    await other.tap('退出登录');
    await other.tap('确定');
    await returnTo({ person: '', route: 'Login' });
    await other.start(`${backend.url}/me?token=login-13800000002`);
    await returnTo({ person: 1002, route: 'HomeNavigator' });
  });

  test('a page that is still visible in another window switches to the new user too', async ({
    app,
    page,
    backend,
  }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(`${backend.url}/me?token=login-13800000002`);
    await expect.poll(() => app.frame.evaluate(() => window.app.getState().user.userId)).toBe(1002);
  });
});

test.describe('with a session that expires in the checkout', () => {
  test.use({ as: '13800000001', link: '/item?itemId=10102' });

  test('a user whose session has expired returns to the checkout after logging in, even after reloads', async ({
    app,
    page,
  }) => {
    await app.tap('立即购买');
    await app.tap('确定');
    await page.context().clearCookies();
    await app.tap('提交订单');
    await expect.poll(() => app.routes()).toContain('Login');
    await app.reload();
    await app.tap('登录');
    await app.reload();
    await fillLoginForm(app, '13800000001');
    await app.tap('提交订单');
    await app.waitForText('收银台');
  });
});

test.describe('with a session that expires in the address book', () => {
  test.use({ as: '13800000001', link: '/Address' });

  test('a user whose session has expired returns to the address book, even if the login form was reloaded', async ({
    app,
    backend,
  }) => {
    backend.server.state.sessions.clear();
    await app.tap('设为默认地址');
    await app.tap('登录');
    await app.reload();
    await fillLoginForm(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'Address']);
  });
});

test.describe('as a guest with two tabs', () => {
  test.use({ link: '/item?itemId=10102' });

  test('the cart contains the items that a guest has added in both tabs', async ({ app, page, backend }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(`${backend.url}/item?itemId=10101`);
    for (const one of [app, other]) {
      await one.page.bringToFront();
      await one.tap('加入购物车');
      await one.tap('确定');
    }
    await other.open('Cart');
    await expect(other.frame.getByLabel('数量')).toHaveCount(2);
  });
});

test.describe('with the expired session of a promoter', () => {
  test.use({ as: '13800000004' });

  test("a promoter whose session has expired earns nothing from the next user's order", async ({
    app,
    page,
    backend,
  }) => {
    await app.settled();
    await page.context().clearCookies();
    await app.start(backend.url);
    await app.open('Item', { itemId: 10102 });
    await app.tap('立即购买');
    await app.tap('确定');
    await logInByCode(app, '13800000001');
    await app.tap('提交订单');
    await app.waitForText('收银台');
    const { buyerId, refererId } = backend.server.state.ledger.orders.at(-1) ?? {};
    expect([buyerId, refererId]).toEqual([1001, undefined]);
  });
});

test('the Tab key moves from the account to the password, and Enter logs in', async ({ app, page }) => {
  await app.open('LoginInner');
  await app.tap('密码登录');
  await app.type('账号', '13800000001');
  await page.keyboard.press('Tab');
  await page.keyboard.type('Aa123456');
  await expect(page.getByLabel('密码', { exact: true }).and(page.locator('input'))).toHaveValue('Aa123456');
  await app.tap(AGREEMENT_TEXT);
  await page.getByLabel('密码', { exact: true }).and(page.locator('input')).press('Enter');
  await expect.poll(() => app.routes()).toEqual(['Home']);
});

test('password managers recognize the account that a new password belongs to', async ({ app, page }) => {
  for (const route of ['Register', 'ForgotPwd', 'CompanyRegister']) {
    await app.open(route);
    const account = page.getByLabel(/^(手机号|账号|企业.*)$/).filter({ visible: true });
    await expect(account.first()).toHaveAttribute('autocomplete', 'username');
  }
});
