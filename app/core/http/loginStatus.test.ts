import { Csrf } from 'app/core/globals';
import { getStore } from 'app/core/storage/deviceStore';
import { secureStorage } from 'app/core/storage/secureStorage';
import { wait } from 'app/core/wait';
import { httpClient } from './httpClient';
import {
  checkUserIsLogin,
  fetchLoginStatus,
  onLoginStatus,
  prepareSession,
  recoverSession,
  refreshCsrfToken,
  refreshSessionIfStale,
  setCurrentUser,
  setLoginStatus,
} from './loginStatus';
import { setSessionHandlers } from './reauth';
import { url } from './url';

const MINUTE = 60_000;
let responses: Record<string, { status?: number; body: object }>;
const requestedPaths: string[] = [];

beforeEach(async () => {
  jest.useFakeTimers();
  setCurrentUser();
  onLoginStatus(async ({ result }) => setCurrentUser(result?.id ?? ''));
  requestedPaths.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (requestUrl) => {
    const { pathname } = new URL(String(requestUrl));
    requestedPaths.push(pathname);
    const { status = 200, body } = responses[pathname];
    return new Response(JSON.stringify(body), { status });
  });
  responses = {
    '/api/user/hasLogin': { body: { isLogin: true, _csrf: 't', result: { id: 7, name: 'Li' } } },
  };
});

// Keep this test first: once the access token has been read, it stays cached.
test("repeats a guest's login check once the device can read the access token", async () => {
  setCurrentUser('');
  const read = jest.spyOn(secureStorage, 'getItem').mockRejectedValueOnce(new Error('KeyStore'));
  refreshSessionIfStale();
  await jest.advanceTimersByTimeAsync(1);
  expect(requestedPaths).toEqual([]);
  read.mockResolvedValueOnce('"key"');
  refreshSessionIfStale();
  await jest.advanceTimersByTimeAsync(1);
  expect(requestedPaths).toEqual(['/api/user/hasLogin']);
});

test('trusts a confirmed login for ten minutes, even if the keep-alive has run since', async () => {
  expect((await checkUserIsLogin()).body).toEqual({ id: 7, name: 'Li' });
  jest.setSystemTime(Date.now() + 10 * MINUTE - 1);
  await checkUserIsLogin();
  expect(requestedPaths).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(requestedPaths).toHaveLength(2);
  await checkUserIsLogin();
  expect(requestedPaths).toHaveLength(3);
  jest.setSystemTime(Date.now() - 60 * MINUTE);
  await checkUserIsLogin();
  expect(requestedPaths).toHaveLength(4);
});

test('if the session has expired, the keep-alive updates the CSRF token without notifying the listener', async () => {
  await checkUserIsLogin();
  const listener = jest.fn();
  onLoginStatus(listener);
  responses['/api/user/hasLogin'] = { body: { isLogin: false, _csrf: 'new' } };
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(Csrf.get()).toBe('new');
  expect(listener).not.toHaveBeenCalled();
});

test('stores the newest access token of the current user, whichever request returned it', async () => {
  await checkUserIsLogin();
  const respondWith = (id: number, accessToken: string) => {
    responses['/api/user/hasLogin'] = { body: { isLogin: true, result: { id, extra: { accessToken } } } };
  };
  respondWith(7, 'from the keep-alive');
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(await getStore('accessToken')).toBe('from the keep-alive');
  respondWith(7, 'from the check');
  await fetchLoginStatus();
  respondWith(8, 'of another user');
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(await getStore('accessToken')).toBe('from the check');

  respondWith(7, 'late');
  const request = fetchLoginStatus();
  setCurrentUser('');
  await request;
  expect(await getStore('accessToken')).toBe('from the check');
});

test('checkUserIsLogin rejects for guests, and sends a new request next time', async () => {
  responses = {
    '/api/user/hasLogin': { body: { isLogin: false } },
    '/api/user': { status: 401, body: { message: 'log in' } },
  };
  await expect(checkUserIsLogin()).rejects.toMatchObject({ status: 401 });
  await expect(checkUserIsLogin()).rejects.toMatchObject({ status: 401 });
  expect(requestedPaths).toHaveLength(4);
});

test("a login check that was in flight during the logout doesn't restore the login", async () => {
  const check = checkUserIsLogin();
  setCurrentUser('');
  await check;
  await checkUserIsLogin();
  expect(requestedPaths).toHaveLength(2);
});

test('trusts the user without a login check right after a login', async () => {
  setCurrentUser(8);
  setLoginStatus({ userProfile: { id: 8, username: 'wang' } });
  expect((await checkUserIsLogin()).body).toEqual({ id: 8, name: 'wang' });
  expect(requestedPaths).toEqual([]);
});

test.each([{}, [], { isLogin: true }])("the malformed response %p doesn't log the user out", async (body) => {
  responses['/api/user/hasLogin'] = { body };
  await expect(fetchLoginStatus()).rejects.toThrow('The login check returned no user');
  responses['/api/user/hasLogin'] = { body: { isLogin: false } };
  refreshSessionIfStale();
  expect(await fetchLoginStatus()).toEqual({ isLogin: false });
});

test('simultaneous login checks share one request, and a failed one is repeated later', async () => {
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

describe('after an hour in the background', () => {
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
  let refreshMs: number;

  /** The session has expired on the server. The next login check restores it. */
  beforeEach(async () => {
    setSessionHandlers({ refreshCsrfToken, prepareSession, recoverSession });
    await fetchLoginStatus();
    refreshMs = 0;
    let isSessionAlive = false;
    requestedPaths.length = 0;
    jest.mocked(fetch).mockImplementation(async (requestUrl) => {
      const { pathname } = new URL(String(requestUrl));
      requestedPaths.push(pathname);
      if (pathname === CHECK) await wait(refreshMs);
      isSessionAlive ||= pathname === CHECK;
      return new Response(JSON.stringify(responses[CHECK].body), { status: isSessionAlive ? 200 : 401 });
    });
    jest.setSystemTime(Date.now() + 60 * MINUTE);
  });

  test.each([
    ['is right', 0],
    ['was set back', 120 * MINUTE],
  ])('if the clock %s, refreshes the session silently before sending requests', async (_, setBack) => {
    jest.setSystemTime(Date.now() - setBack);
    const listener = jest.fn();
    onLoginStatus(listener);
    refreshSessionIfStale();
    const orders = Promise.all([order(), order()]);
    await jest.advanceTimersByTimeAsync(1);
    expect(await orders).toEqual([200, 200]);
    refreshSessionIfStale();
    expect(requestedPaths).toEqual([CHECK, ORDER, ORDER]);
    expect(listener).not.toHaveBeenCalled();
  });

  test.each([
    ['retried', () => {}, 200, [CHECK, ORDER, ORDER]],
    ['not retried for another user', () => setCurrentUser(8), 401, [CHECK, ORDER]],
  ])('a request that is rejected during a slow refresh is %s', async (_, meanwhile, status, calls) => {
    refreshMs = 5000;
    const sent = order();
    await jest.advanceTimersByTimeAsync(4000);
    meanwhile();
    await jest.advanceTimersByTimeAsync(1000);
    expect(await sent).toBe(status);
    expect(requestedPaths).toEqual(calls);
  });

  test('retries a rejected request if the session expired soon after it was confirmed', async () => {
    refreshSessionIfStale();
    await jest.advanceTimersByTimeAsync(1);
    jest.mocked(fetch).mockImplementationOnce(async () => new Response('', { status: 401 }));
    const sent = order();
    await jest.advanceTimersByTimeAsync(1);
    expect(await sent).toBe(200);
    expect(requestedPaths).toEqual([CHECK, CHECK, ORDER]);
  });

  test('if the refresh fails, refreshes again and retries the rejected request', async () => {
    jest.mocked(fetch).mockImplementationOnce(async () => {
      await wait(20_000);
      throw new TypeError('timeout');
    });
    const sent = order();
    await jest.advanceTimersByTimeAsync(20_001);
    expect(await sent).toBe(200);
    expect(requestedPaths).toEqual([ORDER, CHECK, ORDER]);
  });

  test('reports the 401 if the refresh is rejected too', async () => {
    jest.mocked(fetch).mockImplementation(async () => new Response('', { status: 401 }));
    expect(await order()).toBe(401);
  });
});
