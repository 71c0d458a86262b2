import { screen } from '@testing-library/react-native';
import { codePurpose, type SmsInfo } from 'app/domain/verification';
import { openTestApp } from 'app/testing/testApp';
import { validateSmsInfo } from './requestVerificationCode';
import { SendCodeButton } from './SendCodeButton';

test.each([
  ['quickLogin', { mobile: '13800000001' }, undefined],
  ['quickLogin', {}, '请输入手机号'],
  ['registration', { mobile: '1380000' }, '请输入正确的手机号'],
  ['registration', { mobile: '13800000001' }, '请输入正确位数的验证码'],
  ['passwordReset', { account: 'buy@yuanshan.com', captcha: 'abcd' }, undefined],
  ['companyRegistration', { mobile: 'buy@' }, '请输入正确的手机号或邮箱'],
] as const)('validateSmsInfo for the purpose %s with %j returns %s', (purpose, info: SmsInfo, problem) => {
  expect(validateSmsInfo(info, codePurpose[purpose])).toBe(problem);
});

test.each([
  ['a valid number', 'quickLogin', '13800000001', '60后重新发送'],
  ['a registered number', 'registration', '13800000001', '该手机号已经注册'],
  ['an unknown account', 'passwordReset', '13900000099', '帐号未注册'],
  ["an employee's number", 'passwordReset', '13800000002', /曜岑内部员工找回密码/],
  ["a company's number", 'mobileChange', '13800000012', /已关联为企业账号/],
  ['a number with an account', 'mobileChange', '13800000002', '该账号已注册，可直接登录'],
  ["a former employee's number", 'quickLogin', '13800000010', '立即重置'],
] as const)('a code requested with %s (%s, %s) shows "%s"', async (_, purpose, mobile, words) => {
  const smsInfo = () => ({ mobile, account: mobile, captcha: 'abcd' });
  const { press } = await openTestApp({
    as: '13800000001',
    show: <SendCodeButton type={codePurpose[purpose]} smsInfo={smsInfo} />,
  });
  await press('发送验证码');
  expect(await screen.findByText(words)).toBeOnTheScreen();
});

test.each([
  ["the server's message about a wrong captcha", 'wrong', '图形验证码错误'],
  ["the app's own message if the response was lost", 'abcd', '当前网络异常，请稍后重试'],
])('if no code was sent, loads a new captcha and shows %s', async (_, captcha, words) => {
  const smsInfo = (): SmsInfo => ({ mobile: '13900000099', captcha, relieve: 'false' });
  const { press, backend } = await openTestApp({
    show: <SendCodeButton type={codePurpose.mobileBinding} smsInfo={smsInfo} />,
  });
  if (captcha === 'abcd') backend.addFault('POST /api/quorvel/user/bind-mobile/send-sms/v2 lost');
  await press('发送验证码');
  await screen.findByText(words);
  expect(backend.requestsTo('GET /api/user/captcha-resp-string')).toHaveLength(1);
});
