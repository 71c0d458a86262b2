/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestClient } from './createTestClient';
import { MINIMAL_RESPONSES } from './minimalResponses/index';
import { createBackend } from './server';

/**
 * The login endpoint expects the Base64 text backwards: 'wrong' becomes 'd3Jvbmc=' and is sent as
 * '=cmbvJ3d'.
 */
const reversed = (password: string) => [...Buffer.from(password).toString('base64')].reverse().join('');

test('writes need the CSRF token, and a login needs the right password', async () => {
  const backend = createBackend();
  const guest = await createTestClient(backend);
  const logIn = (password: string, captcha = '') =>
    guest.post('/api/user/login/v2', {
      loginBy: '13800000001',
      password: reversed(password),
      ed: '1',
      captcha,
    });

  // `inject` bypasses the test client, so the request carries neither of the headers that
  // `requireCsrfToken` demands.
  const foreign = await backend.inject({ method: 'POST', url: '/api/user/login/v2', payload: {} });
  expect(foreign.statusCode).toBe(403);
  expect((await guest.get('/api/user')).status).toBe(401);
  expect(await logIn('wrong')).toMatchObject({ status: 400, body: { message: '用户名或密码错误' } });
  // After one failed login, the right password alone is no longer enough. These three logins
  // depend on their order.
  expect(await logIn('Aa123456')).toMatchObject({ status: 400, body: { message: '请输入图形验证码' } });
  expect((await logIn('Aa123456', 'abcd')).status).toBe(200);
  expect((await guest.get('/api/user')).body.id).toBe(1001);
});

test('a fault applies as many times as requested, and /_backend/requests lists every request', async () => {
  const backend = createBackend();
  const guest = await createTestClient(backend);
  // The list below must match in length, so it has to start empty after the client's setup.
  await guest.post('/_backend/reset');
  await guest.post('/_backend/faults', { path: '/api/system/*', status: 503, times: 1 });
  expect((await guest.get('/api/system/time-millis')).status).toBe(503);
  expect((await guest.get('/api/system/time-millis')).status).toBe(200);
  await guest.get('/api/search/o2o?shopId=57&q=tv');
  // The calls to `/_backend/` above must not appear here, since `toMatchObject` allows extra
  // properties but no extra array elements.
  expect((await guest.get('/_backend/requests')).body).toMatchObject([
    { method: 'GET', path: '/api/system/time-millis', status: 503 },
    { method: 'GET', path: '/api/system/time-millis', status: 200 },
    { method: 'GET', path: '/api/search/o2o', query: { shopId: '57', q: 'tv' } },
  ]);
});

test('every minimal response belongs to an existing endpoint', () => {
  const backend = createBackend();
  // A key is a method and a URL pattern separated by a space, and `hasRoute` compares the pattern
  // as registered, without filling in parameters.
  const unknown = Object.keys(MINIMAL_RESPONSES).filter((call) => {
    const [method, url] = call.split(' ');
    return !backend.hasRoute({ method: method as 'GET', url });
  });
  expect(unknown).toEqual([]);
});

test("the server's clock can be moved forward, but not back", async () => {
  const backend = createBackend();
  const guest = await createTestClient(backend);
  const before = (await guest.get('/api/system/time-millis')).body;
  // `pass` is in milliseconds: 24 × 60 × 60 × 1000 = 86,400,000, one day.
  expect((await guest.post('/_backend/clock', { pass: 86_400_000 })).status).toBe(200);
  expect((await guest.post('/_backend/clock', { pass: -1 })).status).toBe(400);
  const after = (await guest.get('/api/system/time-millis')).body;
  expect(after - before).toBeGreaterThanOrEqual(86_400_000);
  // The real clock keeps running between the two readings, so 10 seconds are allowed for the
  // requests.
  expect(after - before).toBeLessThan(86_410_000);
});

test('an unknown query parameter is rejected, and the error names it', async () => {
  const guest = await createTestClient(createBackend());
  expect((await guest.get('/api/app/config?key=x')).body.message).toContain('"key"');
});

test('the backend serves the built app, and browsers may cache files with a hash in their name forever', async () => {
  const appDir = mkdtempSync(join(tmpdir(), 'app-'));
  // 32 hex digits after the dash, more than the 16 that `HASHED` requires for the immutable
  // header.
  const script = 'index-0123456789abcdef0123456789abcdef.js';
  writeFileSync(join(appDir, 'index.html'), 'the app');
  writeFileSync(join(appDir, script), 'run()');
  const backend = createBackend({ appDir });

  // No such file exists and the path has no extension, so index.html is sent.
  expect((await backend.inject('/goods/17')).body).toBe('the app');
  const packed = await backend.inject({ url: `/${script}`, headers: { 'accept-encoding': 'gzip' } });
  expect(packed.headers).toMatchObject({
    'content-encoding': 'gzip',
    'cache-control': expect.stringContaining('immutable'),
  });
  // The first has an extension but no file, and the second is an API path. The third decodes to
  // '/../../etc/hosts.txt', which is looked up as etc/hosts.txt inside `appDir` and doesn't exist
  // there.
  for (const url of ['/missing.js', '/api/missing', '/..%2f..%2fetc%2fhosts.txt'])
    expect((await backend.inject(url)).statusCode).toBe(404);
});
