/** @jest-environment node */
import { createMall } from './server';

const HEADERS = { 'x-requested-with': 'XMLHttpRequest' };
const reversed = (password: string) => [...Buffer.from(password).toString('base64')].reverse().join('');

test('a write needs the token of the login check, and a login lasts as long as its cookie', async () => {
  const mall = createMall();
  const check = (cookie = '') =>
    mall.inject({ url: '/api/user/hasLogin?type=checkUserIsLogin&accessToken=', headers: { cookie } });
  const logIn = (password: string, token: string) =>
    mall.inject({
      method: 'POST',
      url: '/api/user/login/v2',
      headers: { ...HEADERS, 'x-csrf-token': token },
      payload: { loginBy: '13800000001', password: reversed(password), ed: '1' },
    });

  const { _csrf } = (await check()).json();
  expect((await logIn('Aa123456', '')).statusCode).toBe(403);
  expect((await logIn('wrong', _csrf)).json()).toEqual({ message: '用户名或密码错误', status: 400 });
  expect((await mall.inject('/api/user')).statusCode).toBe(401);

  const answer = await logIn('Aa123456', _csrf);
  const cookie = String(answer.headers['set-cookie']);
  expect(cookie).toMatch(/HttpOnly/);
  expect((await check(cookie.split(';')[0])).json()).toMatchObject({ isLogin: true, result: { id: 1001 } });
});
