import { storeCookie } from 'app/core/device/cookies';
import { replaceBrokenSessionCookie } from './sessionCookie';

jest.mock('expo-crypto', () => ({ randomUUID: () => crypto.randomUUID() }));

const UUID = /[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}/;
const DATE = 'Expires=Thu, 01 Oct 2026 08:00:00 GMT';

test.each([
  ['msid=undefined; Domain=yaocen.example; Path=/', 'msid=; Domain=yaocen.example; Path=/'],
  [`id=7; ${DATE}, msid=undefined; ${DATE}; Path=/, a=1`, `msid=; ${DATE}; Path=/`],
  ['msid=a1b2; Path=/', undefined],
  ['msid=undefined1; Path=/', undefined],
  [undefined, undefined],
])('replaces the session id only if it is "undefined": %s', async (given, kept) => {
  const response = {
    url: 'https://m.yaocen.example/api',
    headers: new Headers(given ? { 'set-cookie': given } : {}),
  };
  await replaceBrokenSessionCookie(response as Response);
  await replaceBrokenSessionCookie(response as Response);
  const stored = jest.mocked(storeCookie).mock.calls.map(([, cookie]) => cookie);
  expect(stored.map((cookie) => cookie.replace(UUID, ''))).toEqual(kept ? [kept, kept] : []);
  expect(new Set(stored).size).toBe(stored.length);
});

afterEach(() => jest.clearAllMocks());
