import { settings } from 'app/core/settings';
import { confirmPcLogin } from 'app/services/user';
import { isPcLoginUrl } from './accountUrls';

const PATH = '/api/quorvel/user/qr/scan?uuid=7';

test.each([
  ["the app's own domain", `${settings.domain.production}${PATH}`, true],
  ['a subdomain of the shop', `https://www.${settings.cookieDomain}${PATH}`, true],
  ['a relative URL', PATH, true],
  ['an encoded letter', '/api/quorvel/user/qr/sc%61n?uuid=7', true],
  ['an encoded and a double slash', '/api//quorvel/user%2Fqr/scan?uuid=7', true],
  ['a semicolon', '/api/quorvel;a=1/user/qr/scan?uuid=7', true],
  ['another path of the shop', `${settings.domain.production}/item?next=${PATH}`, false],
  ['another website with the path in the query', `https://evil.example/?x=${PATH}`, false],
  ['another website with the same path', `https://evil.example${PATH}`, false],
  ['a domain that only begins like the shop', `https://${settings.cookieDomain}.evil.example${PATH}`, false],
])('isPcLoginUrl for %s (%s) returns %s', (_, text, expected) => {
  expect(isPcLoginUrl(text)).toBe(expected);
});

test('the login is sent by HTTPS, even if the scanned URL begins with "http:"', async () => {
  const fetchSpy = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('true'));
  const host = `www.${settings.cookieDomain}`;
  await confirmPcLogin(`http://${host}${PATH}`);
  expect(fetchSpy.mock.calls.map(([url]) => url)).toEqual([`https://${host}${PATH}`]);
});
