import { settings } from 'app/core/settings';
import { confirmPcLogin } from 'app/services/user';
import { isPcLoginUrl } from './accountLinks';

const PATH = '/api/quorvel/user/qr/scan?uuid=7';

test.each([
  ['the mall itself', `${settings.domain.production}${PATH}`, true],
  ['a host of the mall', `https://www.${settings.cookieDomain}${PATH}`, true],
  ['a path alone', PATH, true],
  ['an encoded letter', '/api/quorvel/user/qr/sc%61n?uuid=7', true],
  ['an encoded and a doubled slash', '/api//quorvel/user%2Fqr/scan?uuid=7', true],
  ['a semicolon', '/api/quorvel;a=1/user/qr/scan?uuid=7', true],
  ['another path of the mall', `${settings.domain.production}/item?next=${PATH}`, false],
  ['a stranger with the path in the query', `https://evil.example/?x=${PATH}`, false],
  ['a stranger with the same path', `https://evil.example${PATH}`, false],
  ['a stranger who begins like the mall', `https://${settings.cookieDomain}.evil.example${PATH}`, false],
])('%s', (_, text, expected) => {
  expect(isPcLoginUrl(text)).toBe(expected);
});

test('the login travels by https, whatever the code says', async () => {
  const sent = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('true'));
  const host = `www.${settings.cookieDomain}`;
  await confirmPcLogin(`http://${host}${PATH}`);
  expect(sent.mock.calls.map(([url]) => url)).toEqual([`https://${host}${PATH}`]);
});
