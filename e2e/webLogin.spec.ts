import { AccountStatus, PayeeType } from 'app/records/merchant';
import { toProve } from 'backend/records/bankProofs';
import { collectionAccount } from 'backend/records/wallets';
import { AppPage } from '../scripts/browser/AppPage';
import { expect, journey } from './journey';
import { CONSENT, fillLoginForm, logInByCode } from './logInByCode';

journey.use({ edition: 'web' });

journey.describe('a social account that nobody has yet', () => {
  journey.use({ link: '/social-signup?code=unknown' });

  journey('is looked at once, and asks who comes with it', async ({ app, page }) => {
    await app.tap('立即关联');
    await app.type('账号', '13800000001');
    await app.type('密码', 'Aa123456');
    await app.tap('确定');
    await app.sees('限时秒杀');
    expect(page.url()).not.toContain('code');
  });
});

journey.describe("a link to what is a person's own", () => {
  journey.use({ link: '/InfoSetting' });

  journey('leads a guest to the login, and then there', async ({ app }) => {
    await logInByCode(app, '13800000001');
    await app.sees('1990-05-20');
    expect(await app.routes()).toEqual(['Home', 'InfoSetting']);
  });
});

const refuseCookies = () => {
  Object.defineProperty(navigator, 'cookieEnabled', { value: false });
  const get = () => {
    throw new DOMException('Refused', 'SecurityError');
  };
  for (const storage of ['localStorage', 'sessionStorage']) Object.defineProperty(window, storage, { get });
};

journey('whose browser refuses cookies sees the mall, and is told so at the login', async ({ app, mall }) => {
  await app.page.addInitScript(refuseCookies);
  await app.start(`${mall.address}/item?itemId=10102`);
  await app.open('Item', { itemId: 10101 });
  await app.back();
  await app.sees('已售2317台');
  await app.open('Login');
  await app.tap('登录');
  await app.tap('同意并接受');
  await app.type('手机号', '13800000001');
  await app.type('短信验证码', '123456');
  await app.tap('登录');
  await app.sees('您的浏览器禁用了Cookie');
  expect(await app.routes()).toContain('Login');
});

journey.describe("a merchant's agreement", () => {
  journey.use({ as: '13800000006', link: '/item?itemId=10102' });

  journey('lies behind whoever has refused it', async ({ app }) => {
    await app.tap('不同意');
    await expect.poll(() => app.routes()).toEqual(['Home']);
    await app.back();
    expect(await app.routes()).toEqual(['Home', 'Item']);
  });
});

journey("what a new shop's owner had to do lies behind them once it runs", async ({ mall, phoneOf }) => {
  const { state } = mall.server;
  const detail = {
    ...state.merchants[57].detail,
    type: PayeeType.person,
    cpcnStatus: AccountStatus.toProve,
  };
  state.merchants[58] = { hasAgreed: true, detail };
  toProve(state, 1006, collectionAccount(detail.type, detail.payInfoMap ?? {}));

  const app = await phoneOf('13800000006');
  await app.tap('认证校验');
  await app.reload();
  await app.type('请输入验证码', '123456');
  await app.tap('确认');
  await app.tap('确定');
  expect(await app.routes()).toEqual(['Me']);
  await app.back();
  await expect.poll(() => app.routes()).toEqual(['Home']);
  await app.open('Me');
  await app.sees('孙雅静');
});

journey.describe('with somebody else logged in by now', () => {
  journey.use({ as: '13800000001', link: '/Address' });

  journey('a page that comes back is theirs', async ({ app, page, mall }) => {
    await app.sees('林小满');
    await app.start(`${mall.address}/me?token=login-13800000002`);
    await app.sees('周明远');
    await page.goBack();
    await app.sees('周明远');
    await expect(app.frame.getByText('林小满')).toHaveCount(0);
  });

  journey('a page that was left open is theirs, or covered by the login', async ({ app, page, mall }) => {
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
    await other.start(`${mall.address}/UserSetting`);
    await other.tap('退出登录');
    await other.tap('确定');
    await returnTo({ person: '', route: 'Login' });
    await other.start(`${mall.address}/me?token=login-13800000002`);
    await returnTo({ person: 1002, route: 'HomeNavigator' });
  });

  journey('a page that is still visible beside theirs changes too', async ({ app, page, mall }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(`${mall.address}/me?token=login-13800000002`);
    await expect.poll(() => app.frame.evaluate(() => window.app.getState().user.userId)).toBe(1002);
  });
});

journey.describe('a login that runs out over an order', () => {
  journey.use({ as: '13800000001', link: '/item?itemId=10102' });

  journey('leads back to it, also when its pages were loaded anew', async ({ app, page }) => {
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
    await app.sees('收银台');
  });
});

journey.describe('a login that runs out over the address book', () => {
  journey.use({ as: '13800000001', link: '/Address' });

  journey('leads back to it when the login form was reloaded', async ({ app, mall }) => {
    mall.server.state.sessions.clear();
    await app.tap('设为默认地址');
    await app.tap('登录');
    await app.reload();
    await fillLoginForm(app, '13800000001');
    expect(await app.routes()).toEqual(['Home', 'Address']);
  });
});

journey.describe('a guest with two pages of the mall', () => {
  journey.use({ link: '/item?itemId=10102' });

  journey('finds in the cart what was put there from both', async ({ app, page, mall }) => {
    const other = new AppPage(await page.context().newPage());
    await other.start(`${mall.address}/item?itemId=10101`);
    for (const one of [app, other]) {
      await one.page.bringToFront();
      await one.tap('加入购物车');
      await one.tap('确定');
    }
    await other.open('Cart');
    await expect(other.frame.getByLabel('数量')).toHaveCount(2);
  });
});

journey.describe('a promoter whose login has run out', () => {
  journey.use({ as: '13800000004' });

  journey('earns nothing by what the next person orders', async ({ app, page, mall }) => {
    await app.settled();
    await page.context().clearCookies();
    await app.start(mall.address);
    await app.open('Item', { itemId: 10102 });
    await app.tap('立即购买');
    await app.tap('确定');
    await logInByCode(app, '13800000001');
    await app.tap('提交订单');
    await app.sees('收银台');
    const { buyerId, refererId } = mall.server.state.book.orders.at(-1) ?? {};
    expect([buyerId, refererId]).toEqual([1001, undefined]);
  });
});

journey('the Tab key leads from the account to its password, and Enter logs in', async ({ app, page }) => {
  await app.open('LoginInner');
  await app.tap('密码登录');
  await app.type('账号', '13800000001');
  await page.keyboard.press('Tab');
  await page.keyboard.type('Aa123456');
  await expect(page.getByLabel('密码', { exact: true }).and(page.locator('input'))).toHaveValue('Aa123456');
  await app.tap(CONSENT);
  await page.getByLabel('密码', { exact: true }).and(page.locator('input')).press('Enter');
  await expect.poll(() => app.routes()).toEqual(['Home']);
});

journey('password managers can tell whose new password it is', async ({ app, page }) => {
  for (const route of ['Register', 'ForgotPwd', 'CompanyRegister']) {
    await app.open(route);
    const account = page.getByLabel(/^(手机号|账号|企业.*)$/).filter({ visible: true });
    await expect(account.first()).toHaveAttribute('autocomplete', 'username');
  }
});
