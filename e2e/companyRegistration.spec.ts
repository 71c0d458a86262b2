import { test } from './fixtures';

test('a company can register an account and is logged in', async ({ app }) => {
  await app.open('CompanyRegister');
  await app.tap('同意并接受');
  await app.type('手机号', '13900000021');
  await app.type('图片验证码', 'abcd');
  await app.tap('发送验证码');
  await app.waitForText('验证码获取成功');
  await app.type('短信验证码', '123456');
  await app.type('设置密码', 'abc_123');
  await app.type('确认密码', 'abc_12');
  await app.tap('完成');
  await app.waitForText('两次密码不一致');
  await app.type('确认密码', 'abc_123');
  await app.tap('完成');
  await app.waitForText('恭喜您注册成功');
  await app.tap('我');
  await app.waitForText('13900000021');
});
