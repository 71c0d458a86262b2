import type { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';
import { AGREEMENT_TEXT, logInByCode } from './logInByCode';

async function logInByPassword(app: AppPage, account: string, password: string) {
  await app.tap('登录');
  await app.tap('密码登录');
  await app.type('账号', account);
  await app.type('密码', password);
  await app.tap(AGREEMENT_TEXT);
  await app.tap('登录');
}

test('a guest who opens a screen that needs a login gets there after logging in', async ({ app }) => {
  await app.tap('我');
  await app.tap('收货地址');
  await logInByCode(app, '13800000001');
  await app.waitForText('香港中路');
  expect(await app.routes()).toEqual(['Me', 'Address']);
  await app.back();
  await app.waitForText('林小满');
});

test('after a wrong password, the login also asks for a captcha', async ({ app, page }) => {
  await app.tap('我');
  await app.tap('登录/注册');
  await app.tap('登录');
  await app.tap('密码登录');
  await app.type('账号', '13800000001');
  await app.type('密码', 'wrong-1');
  await app.tap('登录');
  await app.tap('同意并接受');
  await app.tap('登录');
  await app.waitForText('用户名或密码错误');
  await app.tap('登录');
  await app.waitForText('请输入图形验证码');
  await app.type('图形验证码', 'abcd');
  await app.type('密码', 'Aa123456');
  await app.tap('登录');
  await app.tap('我');
  await app.waitForText('林小满');
  expect(page.url()).not.toMatch(/wrong-1|Aa123456/);
});

test('a new user registers from the Me tab and is logged in', async ({ app }) => {
  await app.tap('我');
  await app.tap('登录/注册');
  await app.tap('注册');
  await app.tap('同意并接受');
  await app.type('手机号', '13800000001');
  await app.type('图形验证码', 'abcd');
  await app.tap('发送验证码');
  await app.waitForText('该手机号已经注册');
  await app.type('手机号', '13900000011');
  await app.tap('发送验证码');
  await app.waitForText('验证码获取成功');
  await app.type('短信验证码', '000000');
  await app.tap('下一步');
  await app.waitForText('短信验证码错误');
  await app.type('短信验证码', '123456');
  await app.tap('下一步');
  await app.type('设置密码', 'abc_123');
  await app.type('确认密码', 'abc_123');
  await app.tap('完成');
  await app.waitForText('恭喜您注册成功！您的80.00元新人大礼包');
  await app.waitForText('13900000011');
  expect(await app.routes()).toEqual(['Me']);
  await app.tap('我的优惠券');
  await app.waitForText('未使用 (2)');
});

test('if the response to a registration is lost, the user can log in with the new account', async ({
  app,
  backend,
}) => {
  await app.open('Register');
  await app.tap('同意并接受');
  await app.type('手机号', '13900000013');
  await app.type('图形验证码', 'abcd');
  await app.tap('发送验证码');
  await app.waitForText('验证码获取成功');
  await app.type('短信验证码', '123456');
  await app.tap('下一步');
  await app.type('设置密码', 'abc_123');
  await app.type('确认密码', 'abc_123');
  backend.addFault('POST /api/quorvel/user/register-by-mobile lost');
  await app.tap('完成');
  await app.tap('去查看');
  await logInByPassword(app, '13900000013', 'abc_123');
  await app.tap('我');
  await app.waitForText('13900000013');
});

test('a user without a mobile number has to add one after logging in', async ({ app }) => {
  await app.tap('我');
  await app.tap('收货地址');
  await logInByPassword(app, 'yaocen_1009', 'Aa123456');
  await app.waitForText('依《网络安全法》相关要求');
  // Going back cancels the login, and the next attempt asks for the number again.
  await app.back();
  await app.back();
  expect(await app.routes()).toEqual(['Me']);
  await app.waitForText('登录/注册');
  await app.tap('收货地址');
  await app.waitForText('依《网络安全法》相关要求');
  await app.type('手机号', '13800000001');
  await app.type('图形验证码', 'abcd');
  await app.tap('发送验证码');
  await app.waitForText('是否解除原有绑定？');
  await app.tap('取消');
  await app.type('手机号', '13900000012');
  await app.tap('发送验证码');
  await app.waitForText('验证码获取成功');
  await app.type('短信验证码', '123456');
  await app.tap('确定');
  expect(await app.routes()).toEqual(['Me', 'Address']);
  await app.back();
  await app.waitForText('吴无号');
});

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('after a logout, the next user sees only their own addresses', async ({ app, page }) => {
    await app.tap('我');
    await app.tap('收货地址');
    await app.waitForText('香港中路');
    await app.back();
    await app.tap('设置');
    await app.tap('退出登录');
    await app.tap('确定');
    await app.tap('我');
    await app.waitForText('登录/注册');

    await app.tap('收货地址');
    await logInByCode(app, '13800000002');
    await app.waitForText('世纪大道');
    await expect(page.getByText('香港中路')).toHaveCount(0);
    await app.back();
    await app.waitForText('周明远');
  });

  test('a user whose session has expired logs in and stays on the same screen', async ({ app, backend }) => {
    await app.tap('我');
    await app.tap('收货地址');
    backend.server.state.sessions.clear();
    await app.tap('设为默认地址');
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Me', 'Address']);
    await app.waitForText('香港中路');
  });

  test('a new address can be made the default address and edited', async ({ app, backend, page }) => {
    await app.open('Address');
    await app.tap('新建地址');
    await app.type('请输入收货人姓名', '林朵朵');
    await app.type('请填写收货人手机号', '13900000013');
    await app.tap('所在地区');
    await app.tap('浙江省');
    await app.tap('杭州市');
    await app.tap('西湖区');
    await app.type('请输入详细地址', '文三路 90 号');
    await app.tap('保存地址');
    await app.waitForText('创建成功');
    await app.waitForText('浙江省 杭州市 西湖区 文三路 90 号');

    const selected = () =>
      backend.server.state.addresses.filter((one) => one.personId === 1001 && one.isDefault);
    const card = page.locator('xpath=//*[text()="林朵朵"]/ancestor::*[.//*[text()="编辑"]][1]');
    await card.getByText('设为默认地址').click();
    await app.settled();
    expect(selected()).toMatchObject([{ receiveUserName: '林朵朵' }]);
    await card.getByText('编辑').click();
    await app.type('请输入详细地址', '文三路 91 号');
    await app.tap('保存地址');
    await app.waitForText('文三路 91 号');
    expect(selected()).toMatchObject([{ detail: expect.stringMatching('文三路 91 号') }]);
  });
});
