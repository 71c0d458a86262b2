import { storeCookie } from 'app/core/device/cookies';
import { replaceBrokenSessionCookie } from './sessionCookie';

jest.mock('expo-crypto', () => ({ randomUUID: () => crypto.randomUUID() }));

const UUID = /[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}/;
const DATE = 'Expires=Thu, 01 Oct 2026 08:00:00 GMT';

/** Returns the cookies that the app stores itself after two responses, without their random IDs. */
async function getReplacements(cookies?: string) {
  const response = {
    url: 'https://m.yaocen.example/api',
    headers: new Headers(cookies ? { 'set-cookie': cookies } : {}),
  };
  await replaceBrokenSessionCookie(response as Response);
  await replaceBrokenSessionCookie(response as Response);
  const stored = jest.mocked(storeCookie).mock.calls.map(([, cookie]) => cookie);
  expect(new Set(stored).size).toBe(stored.length);
  return stored.map((cookie) => cookie.replace(UUID, ''));
}

test.each([
  ['msid=undefined; Domain=yaocen.example; Path=/', 'msid=; Domain=yaocen.example; Path=/'],
  [`id=7; ${DATE}, msid=undefined; ${DATE}; Path=/, a=1`, `msid=; ${DATE}; Path=/`],
])('replaces the session ID in %j with a random one', async (cookies, replacement) => {
  expect(await getReplacements(cookies)).toEqual([replacement, replacement]);
});

test.each(['msid=a1b2; Path=/', 'msid=undefined1; Path=/', undefined])(
  'keeps the session ID after a response with the cookies %j',
  async (cookies) => expect(await getReplacements(cookies)).toEqual([]),
);

afterEach(() => jest.clearAllMocks());
