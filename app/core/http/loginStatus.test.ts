import { Csrf } from 'app/core/valueHolders';
import { httpClient } from './httpClient';
import {
  askLoginStatus,
  checkUserIsLogin,
  lookAfterLogin,
  onLoginStatus,
  renewToken,
  setLoginStatus,
  setPerson,
  watchLogin,
} from './loginStatus';
import { renewBy } from './renewal';
import { url } from './url';

const MINUTE = 60_000;
let answers: Record<string, { status?: number; body: object }>;
const asked: string[] = [];

beforeEach(async () => {
  jest.useFakeTimers();
  setPerson();
  onLoginStatus(async ({ result }) => setPerson(result?.id ?? ''));
  asked.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const { pathname } = new URL(String(address));
    asked.push(pathname);
    const { status = 200, body } = answers[pathname];
    return new Response(JSON.stringify(body), { status });
  });
  answers = { '/api/user/hasLogin': { body: { isLogin: true, _csrf: 't', result: { id: 7, name: 'Li' } } } };
});

test('a confirmed login holds for ten minutes, which the keep-alive does not prolong', async () => {
  expect((await checkUserIsLogin()).body).toEqual({ id: 7, name: 'Li' });
  jest.setSystemTime(Date.now() + 10 * MINUTE - 1);
  await checkUserIsLogin();
  expect(asked).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(asked).toHaveLength(2);
  await checkUserIsLogin();
  expect(asked).toHaveLength(3);
});

test('the keep-alive of a login that has ended brings a token and nothing else', async () => {
  await checkUserIsLogin();
  const learn = jest.fn();
  onLoginStatus(learn);
  answers['/api/user/hasLogin'] = { body: { isLogin: false, _csrf: 'new' } };
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(Csrf.get()).toBe('new');
  expect(learn).not.toHaveBeenCalled();
});

test('a guest is refused, and asked about again next time', async () => {
  answers = {
    '/api/user/hasLogin': { body: { isLogin: false } },
    '/api/user': { status: 401, body: { message: 'log in' } },
  };
  await expect(checkUserIsLogin()).rejects.toMatchObject({ status: 401 });
  await expect(checkUserIsLogin()).rejects.toMatchObject({ status: 401 });
  expect(asked).toHaveLength(4);
});

test('a check that was under way at the logout does not bring the login back', async () => {
  const check = checkUserIsLogin();
  setPerson('');
  await check;
  await checkUserIsLogin();
  expect(asked).toHaveLength(2);
});

test('a login that has just been made needs no check', async () => {
  setPerson(8);
  setLoginStatus({ userProfile: { id: 8, username: 'wang' } });
  expect((await checkUserIsLogin()).body).toEqual({ id: 8, name: 'wang' });
  expect(asked).toEqual([]);
});

test.each([{}, [], { isLogin: true }])('an answer like %p makes nobody a guest', async (body) => {
  answers['/api/user/hasLogin'] = { body };
  await expect(askLoginStatus()).rejects.toThrow('Nobody is named');
  answers['/api/user/hasLogin'] = { body: { isLogin: false } };
  lookAfterLogin();
  expect(await askLoginStatus()).toEqual({ isLogin: false });
});

test('who asks at the same time shares the answer; while nobody knows, every chance to ask is taken', async () => {
  const failing = jest.mocked(fetch).mockRejectedValueOnce(new TypeError('offline'));
  await expect(askLoginStatus()).rejects.toThrow('offline');
  failing.mockClear();
  lookAfterLogin();
  await askLoginStatus();
  expect(Csrf.get()).toBe('t');
  expect(failing).toHaveBeenCalledTimes(1);
  lookAfterLogin();
  expect(failing).toHaveBeenCalledTimes(1);
});

describe('after an hour in the pocket', () => {
  const ended = { status: 401, body: { message: '用户未登录' } };
  const order = () =>
    httpClient
      .post(url`/api/quorvel/order`)
      .send({})
      .then(
        ({ status }) => status,
        ({ status }) => status,
      );
  const HOUR = 60 * MINUTE;

  /** The mall lets go of a login that isn't used, until the phone asks who is here. */
  beforeEach(async () => {
    renewBy({ renewToken, watchLogin });
    await askLoginStatus();
    jest.mocked(fetch).mockImplementation(async (address) => {
      const { pathname } = new URL(String(address));
      asked.push(pathname);
      if (pathname.endsWith('hasLogin')) answers['/api/quorvel/order'] = { body: {} };
      const { status = 200, body } = answers[pathname];
      return new Response(JSON.stringify(body), { status });
    });
    answers['/api/quorvel/order'] = ended;
    asked.length = 0;
  });
  const sleep = () => jest.setSystemTime(Date.now() + HOUR);

  test('whoever comes back has their login renewed, and nobody is asked to log in', async () => {
    const learn = jest.fn();
    onLoginStatus(learn);
    sleep();
    lookAfterLogin();
    await jest.advanceTimersByTimeAsync(1);
    expect(await order()).toBe(200);
    lookAfterLogin();
    expect(asked).toEqual(['/api/user/hasLogin', '/api/quorvel/order']);
    expect(learn).not.toHaveBeenCalled();
  });

  test('what was refused before that is sent once more', async () => {
    sleep();
    expect(await Promise.all([order(), order()])).toEqual([200, 200]);
    expect(asked.filter((path) => path.endsWith('hasLogin'))).toHaveLength(1);
    answers['/api/quorvel/order'] = ended;
    expect(await order()).toBe(401);
    expect(asked).toHaveLength(6);
  });

  test('it is not sent for somebody else, nor by the question that renews the login', async () => {
    sleep();
    const sent = order();
    setPerson(8);
    expect(await sent).toBe(401);
    expect(asked).toEqual(['/api/quorvel/order']);
    answers['/api/user/hasLogin'] = ended;
    sleep();
    expect(await order()).toBe(401);
  });
});
