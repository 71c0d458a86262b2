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

test('a guest is led through the login to the screen behind it', async ({ app }) => {
  await app.tap('我');
  await app.tap('收货地址');
  await logInByCode(app, '13800000001');
  await app.waitForText('香港中路');
  expect(await app.routes()).toEqual(['Me', 'Address']);
  await app.back();
  await app.waitForText('林小满');
});

test('a wrong password, then a captcha, then the right password', async ({ app, page }) => {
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

test('somebody new registers from the own tab and is known there', async ({ app }) => {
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

test('a registration whose answer was lost leads to the login', async ({ app, backend }) => {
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

test('an account without a mobile number binds one, then goes on', async ({ app }) => {
  await app.tap('我');
  await app.tap('收货地址');
  await logInByPassword(app, 'yaocen_1009', 'Aa123456');
  await app.waitForText('依《网络安全法》相关要求');
  // Who turns away is nobody yet, and comes to the same question again.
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

test.describe('a shopper', () => {
  test.use({ as: '13800000001' });

  test('logs out and leaves the phone to the next person', async ({ app, page }) => {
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

  test('whose login ran out logs in over the screen and goes on there', async ({ app, backend }) => {
    await app.tap('我');
    await app.tap('收货地址');
    backend.server.state.sessions.clear();
    await app.tap('设为默认地址');
    await logInByCode(app, '13800000001');
    expect(await app.routes()).toEqual(['Me', 'Address']);
    await app.waitForText('香港中路');
  });

  test('adds an address, makes it the default one and changes it', async ({ app, backend, page }) => {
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

    const chosen = () =>
      backend.server.state.addresses.filter((one) => one.personId === 1001 && one.isDefault);
    const card = page.locator('xpath=//*[text()="林朵朵"]/ancestor::*[.//*[text()="编辑"]][1]');
    await card.getByText('设为默认地址').click();
    await app.settled();
    expect(chosen()).toMatchObject([{ receiveUserName: '林朵朵' }]);
    await card.getByText('编辑').click();
    await app.type('请输入详细地址', '文三路 91 号');
    await app.tap('保存地址');
    await app.waitForText('文三路 91 号');
    expect(chosen()).toMatchObject([{ detail: expect.stringMatching('文三路 91 号') }]);
  });
});
