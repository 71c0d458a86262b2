import { getStore } from 'app/core/storage/deviceStore';
import { secureStorage } from 'app/core/storage/secureStorage';
import { Csrf } from 'app/core/valueHolders';
import { wait } from 'app/core/wait';
import { httpClient } from './httpClient';
import {
  checkUserIsLogin,
  ensureFreshSession,
  fetchLoginStatus,
  onLoginStatus,
  refreshCsrfToken,
  refreshSessionIfStale,
  setCurrentUser,
  setLoginStatus,
} from './loginStatus';
import { renewBy } from './reauth';
import { url } from './url';

const MINUTE = 60_000;
let answers: Record<string, { status?: number; body: object }>;
const asked: string[] = [];

beforeEach(async () => {
  jest.useFakeTimers();
  setCurrentUser();
  onLoginStatus(async ({ result }) => setCurrentUser(result?.id ?? ''));
  asked.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const { pathname } = new URL(String(address));
    asked.push(pathname);
    const { status = 200, body } = answers[pathname];
    return new Response(JSON.stringify(body), { status });
  });
  answers = { '/api/user/hasLogin': { body: { isLogin: true, _csrf: 't', result: { id: 7, name: 'Li' } } } };
});

// The first one: a key that has been read is known from then on.
test('a guest whose key stays out of reach costs the mall nothing, and is asked about once it can be read', async () => {
  setCurrentUser('');
  const read = jest.spyOn(secureStorage, 'getItem').mockRejectedValueOnce(new Error('KeyStore'));
  refreshSessionIfStale();
  await jest.advanceTimersByTimeAsync(1);
  expect(asked).toEqual([]);
  read.mockResolvedValueOnce('"key"');
  refreshSessionIfStale();
  await jest.advanceTimersByTimeAsync(1);
  expect(asked).toEqual(['/api/user/hasLogin']);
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
  jest.setSystemTime(Date.now() - 60 * MINUTE);
  await checkUserIsLogin();
  expect(asked).toHaveLength(4);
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

test('the newest key to the login is kept, whoever asked for it', async () => {
  await checkUserIsLogin();
  const name = (id: number, accessToken: string) => {
    answers['/api/user/hasLogin'] = { body: { isLogin: true, result: { id, extra: { accessToken } } } };
  };
  name(7, 'renewed');
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(await getStore('accessToken')).toBe('renewed');
  name(7, 'told');
  await fetchLoginStatus();
  name(8, 'of somebody else');
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(await getStore('accessToken')).toBe('told');

  name(7, 'late');
  const request = fetchLoginStatus();
  setCurrentUser('');
  await request;
  expect(await getStore('accessToken')).toBe('told');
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
  setCurrentUser('');
  await check;
  await checkUserIsLogin();
  expect(asked).toHaveLength(2);
});

test('a login that has just been made needs no check', async () => {
  setCurrentUser(8);
  setLoginStatus({ userProfile: { id: 8, username: 'wang' } });
  expect((await checkUserIsLogin()).body).toEqual({ id: 8, name: 'wang' });
  expect(asked).toEqual([]);
});

test.each([{}, [], { isLogin: true }])('an answer like %p makes nobody a guest', async (body) => {
  answers['/api/user/hasLogin'] = { body };
  await expect(fetchLoginStatus()).rejects.toThrow('Nobody is named');
  answers['/api/user/hasLogin'] = { body: { isLogin: false } };
  refreshSessionIfStale();
  expect(await fetchLoginStatus()).toEqual({ isLogin: false });
});

test('who asks at the same time shares the answer; while nobody knows, every chance to ask is taken', async () => {
  const failing = jest.mocked(fetch).mockRejectedValueOnce(new TypeError('offline'));
  await expect(fetchLoginStatus()).rejects.toThrow('offline');
  failing.mockClear();
  refreshSessionIfStale();
  await fetchLoginStatus();
  expect(Csrf.get()).toBe('t');
  expect(failing).toHaveBeenCalledTimes(1);
  refreshSessionIfStale();
  expect(failing).toHaveBeenCalledTimes(1);
});

describe('after an hour in the pocket', () => {
  const CHECK = '/api/user/hasLogin';
  const ORDER = '/api/quorvel/order';
  const order = () =>
    httpClient
      .post(url`/api/quorvel/order`)
      .send({})
      .then(
        ({ status }) => status,
        ({ status }) => status,
      );
  let renewalMs: number;

  /** The mall has let go of the login, until the phone asks who is here. */
  beforeEach(async () => {
    renewBy({ renewToken: refreshCsrfToken, watchLogin: ensureFreshSession });
    await fetchLoginStatus();
    renewalMs = 0;
    let isHere = false;
    asked.length = 0;
    jest.mocked(fetch).mockImplementation(async (address) => {
      const { pathname } = new URL(String(address));
      asked.push(pathname);
      if (pathname === CHECK) await wait(renewalMs);
      isHere ||= pathname === CHECK;
      return new Response(JSON.stringify(answers[CHECK].body), { status: isHere ? 200 : 401 });
    });
    jest.setSystemTime(Date.now() + 60 * MINUTE);
  });

  test.each([
    ['goes on', 0],
    ['was set back', 120 * MINUTE],
  ])('the login is renewed first, and quietly, by a clock that %s', async (_, setBack) => {
    jest.setSystemTime(Date.now() - setBack);
    const learn = jest.fn();
    onLoginStatus(learn);
    refreshSessionIfStale();
    const orders = Promise.all([order(), order()]);
    await jest.advanceTimersByTimeAsync(1);
    expect(await orders).toEqual([200, 200]);
    refreshSessionIfStale();
    expect(asked).toEqual([CHECK, ORDER, ORDER]);
    expect(learn).not.toHaveBeenCalled();
  });

  test.each([
    ['sent once more', () => {}, 200, [CHECK, ORDER, ORDER]],
    ['not sent for somebody else', () => setCurrentUser(8), 401, [CHECK, ORDER]],
  ])('what was refused while that took long is %s', async (_, meanwhile, status, calls) => {
    renewalMs = 5000;
    const sent = order();
    await jest.advanceTimersByTimeAsync(4000);
    meanwhile();
    await jest.advanceTimersByTimeAsync(1000);
    expect(await sent).toBe(status);
    expect(asked).toEqual(calls);
  });

  test('a login that ends soon after it was confirmed is there again for what was refused', async () => {
    refreshSessionIfStale();
    await jest.advanceTimersByTimeAsync(1);
    jest.mocked(fetch).mockImplementationOnce(async () => new Response('', { status: 401 }));
    const sent = order();
    await jest.advanceTimersByTimeAsync(1);
    expect(await sent).toBe(200);
    expect(asked).toEqual([CHECK, CHECK, ORDER]);
  });

  test('what was refused while that question got lost is sent once more, after another', async () => {
    jest.mocked(fetch).mockImplementationOnce(async () => {
      await wait(20_000);
      throw new TypeError('timeout');
    });
    const sent = order();
    await jest.advanceTimersByTimeAsync(20_001);
    expect(await sent).toBe(200);
    expect(asked).toEqual([ORDER, CHECK, ORDER]);
  });

  test('a mall that refuses that question too leaves nobody waiting', async () => {
    jest.mocked(fetch).mockImplementation(async () => new Response('', { status: 401 }));
    expect(await order()).toBe(401);
  });
});
