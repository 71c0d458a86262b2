import * as network from 'app/core/device/network';
import { Csrf } from 'app/core/globals';
import type { Paging } from 'app/domain/paging';
import { httpClient, RequestError } from './httpClient';
import { setShopId } from './shopId';
import { rawUrl, type Url, url } from './url';

const SERVER = 'http://server.test';
const isOnline = jest.spyOn(network, 'isConnected');
const sent = jest.spyOn(globalThis, 'fetch');
const respondWith = (text: string, status = 200) =>
  sent.mockImplementation(async () => new Response(text, { status }));
const sentRequest = () => {
  const [requestUrl, options] = sent.mock.calls[0];
  return { path: String(requestUrl).replace(SERVER, ''), ...options };
};

beforeEach(() => {
  sent.mockReset();
  isOnline.mockReset().mockResolvedValue(true);
  respondWith('{}');
  setShopId(null);
});

test.each([
  [
    57,
    '/api/quorvel/item/8/for-view',
    { addressId: 3 },
    '/api/quorvel/item/8/for-view/o2o?shopId=57&addressId=3',
  ],
  [
    '57',
    '/api/search?sort=1',
    { q: '冰箱' },
    `/api/search/o2o?sort=1&shopId=57&q=${encodeURIComponent('冰箱')}`,
  ],
  [57, '/api/quorvel/order', {}, '/api/quorvel/order/o2o'],
  [57, '/api/quorvel/buyer/promotions/count', {}, '/api/quorvel/buyer/promotions/count?shopId=57'],
  [57, '/api/quorvel/order/preview/extra', {}, '/api/quorvel/order/preview/extra'],
  [57, '/api/quorvel/item/8/9/for-view', {}, '/api/quorvel/item/8/9/for-view'],
  [1, '/api/search', {}, '/api/search'],
  ['1', '/api/search', {}, '/api/search'],
  [null, '/api/search', {}, '/api/search'],
])('if the current shop is %p, sends %s with the query %j to %s', async (shopId, path, query, expected) => {
  setShopId(shopId);
  await httpClient.get(rawUrl(path)).query(query);
  expect(sentRequest().path).toBe(expected);
});

test('encodes path segments and query values', async () => {
  await httpClient
    .get(url`/api/order/${'../pay?x=1#'}/detail`)
    .query({ q: 'a&b=c', ids: [1, 2], none: undefined });
  expect(sentRequest().path).toBe('/api/order/..%2Fpay%3Fx%3D1%23/detail?q=a%26b%3Dc&ids=1&ids=2');
});

test.each(['', '.', '..'])('rejects %j as a path segment', (segment) => {
  expect(() => url`/api/order/${segment}/detail`).toThrow();
});

test.each([
  ['sends', '/api/user'],
  ['sends', 'http://server.test/api/user'],
  ['sends', 'https://img.yaocen.example/a'],
  ["doesn't send", 'https://yaocen.example.evil.example/a'],
  ["doesn't send", 'https://evil.example/?x=yaocen.example'],
  ["doesn't send", 'https://m.yaocen.example@evil.example/'],
  ["doesn't send", 'https://evilyaocen.example/'],
])('%s session cookies and the CSRF token to %s', async (verb, target) => {
  const isOurs = verb === 'sends';
  Csrf.set('secret');
  await httpClient.get(rawUrl(target));
  const { credentials, headers } = sentRequest();
  expect(credentials).toBe(isOurs ? 'include' : 'omit');
  expect((headers as Record<string, string>)['x-csrf-token']).toBe(isOurs ? 'secret' : undefined);
});

test('sends a request only once, even if it is awaited several times', async () => {
  const request = httpClient.post(url`/api/order`).send({ item: 1 });
  await Promise.all([request, request.then(), request.catch(() => {}), request.succeeded()]);
  expect(sent).toHaveBeenCalledTimes(1);
  expect(sentRequest()).toMatchObject({ method: 'POST', body: '{"item":1}' });
});

test('sends forms URL-encoded', async () => {
  await httpClient.post(url`/api/login`).type('form').send({ name: 'a b', code: '1&2' });
  expect(sentRequest()).toMatchObject({
    body: 'name=a%20b&code=1%262',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
  });
});

const errorOf = (request: PromiseLike<unknown>) =>
  request.then(
    () => undefined,
    (failure: RequestError) => failure,
  );

test.each([
  ['an error response', () => respondWith('{"message":"库存不足","status":400}', 400), 400, '库存不足'],
  ['a gateway error', () => respondWith('<html>Bad gateway</html>', 502), 502, undefined],
  ['an HTML page instead of JSON', () => respondWith('\n<!DOCTYPE html><p>Log in</p>'), undefined, undefined],
  [
    'a script from a public Wi-Fi',
    () => respondWith('<script>location.href="/log-in"</script>'),
    undefined,
    undefined,
  ],
  [
    'an HTML page that starts with text',
    () => respondWith('Please wait ...<script>location.href="/log-in"</script>'),
    undefined,
    undefined,
  ],
  [
    'a network failure',
    () => sent.mockRejectedValue(new TypeError('Network request failed')),
    undefined,
    undefined,
  ],
])('rejects with a RequestError after %s', async (_, prepare, status, message) => {
  prepare();
  const failure = await errorOf(httpClient.get(url`/api/cart`).query({ token: 'secret' }));
  expect(failure).toBeInstanceOf(RequestError);
  expect([failure?.status, failure?.response?.body?.message]).toEqual([status, message]);
  expect(failure?.request).toBe(`GET ${SERVER}/api/cart`);
});

const offline = () => sent.mockRejectedValue(new TypeError('Network request failed'));
const notSent = () =>
  sent.mockRejectedValue(new Error('fetch failed: java.io.IOException: Not sent: timeout'));

test.each([
  [
    false,
    "a 500 with the API's own message",
    httpClient.post,
    () => respondWith('{"message":"服务繁忙"}', 500),
  ],
  [true, 'a 500 without a message', httpClient.post, () => respondWith('', 500)],
  [
    true,
    'a 500 with a technical message',
    httpClient.post,
    () => respondWith('{"message":"Internal Server Error"}', 500),
  ],
  [true, 'a gateway timeout', httpClient.post, () => respondWith('{"message":"Timeout"}', 504)],
  [true, 'a PUT without a response', httpClient.put, offline],
  [false, 'a GET without a response', httpClient.get, offline],
  [
    true,
    'a GET that changes something, without a response',
    (to: Url) => httpClient.get(to).writes(),
    offline,
  ],
  [false, 'a POST that never reached the server', httpClient.post, notSent],
  [false, 'a POST without a network', httpClient.post, () => isOnline.mockResolvedValue(false)],
  [
    true,
    'a POST while the phone switches networks',
    httpClient.post,
    () => isOnline.mockResolvedValueOnce(false),
  ],
  [true, 'a truncated response', httpClient.post, () => respondWith('{"id":80')],
])('isOutcomeUnknown is %p after %s', async (isOutcomeUnknown, _, call, prepare) => {
  offline();
  prepare();
  expect(await errorOf(call(url`/api/order`))).toMatchObject({ isOutcomeUnknown });
});

// On Android, `isConnected` may hang, because all Expo modules share one thread, which any of them can block.
test("sends a write even if the network state can't be determined", async () => {
  isOnline.mockReturnValue(new Promise(() => {}));
  expect(await httpClient.post(url`/api/order`)).toMatchObject({ status: 200 });
});

test('drops null fields and converts amounts to numbers', async () => {
  respondWith('{"payment":null,"id":1,"fee":"9900"}');
  expect(await httpClient.get<object>(url`/api/order`).body()).toStrictEqual({ id: 1, fee: 9900 });
});

test.each([
  ['[1,null]', [1]],
  ['[{"id":1},{"i', 'RequestError'],
  ['', []],
  ['null', []],
  ['{}', 'RequestError'],
  ['"text"', 'RequestError'],
])('for the response %p, list() results in %p', async (text, rows) => {
  respondWith(text);
  const list = httpClient.get<number[]>(url`/api/cart`).list();
  expect(await list.catch(({ name }: Error) => name)).toEqual(rows);
});

test.each([
  ['true', true],
  ['[]', true],
  ['{}', true],
  ['OK', true],
  ['false', false],
  ['0', false],
  ['null', false],
  ['', false],
])('for the response %p, succeeded() results in %p', async (text, expected) => {
  respondWith(text);
  expect(await httpClient.get(url`/api/order/cancel`).succeeded()).toBe(expected);
});

test.each([
  ['3', 3],
  ['"3"', 3],
  ['""', 'RequestError'],
  ['[3]', 'RequestError'],
])('for the response %p, number() results in %p', async (text, number) => {
  respondWith(text);
  const count = httpClient.get<number>(url`/api/count`).number();
  expect(await count.catch(({ name }: Error) => name)).toBe(number);
});

test('rejects a response of the wrong type, except after a write', async () => {
  respondWith('[]');
  await expect(httpClient.get<object>(url`/api/user`).body()).rejects.toBeInstanceOf(RequestError);
  await expect(httpClient.post<object>(url`/api/order`).body()).resolves.toEqual([]);
  await expect(httpClient.get<Paging<number>>(url`/api/orders`).page()).rejects.toBeInstanceOf(RequestError);
  respondWith('{"total":0,"data":null}');
  await expect(httpClient.get<Paging<number>>(url`/api/orders`).page()).resolves.toMatchObject({ data: [] });
  await expect(httpClient.get(url`/api/receipt`).text()).rejects.toBeInstanceOf(RequestError);
  respondWith('//img.yaocen.example/a.png');
  await expect(httpClient.get(url`/api/receipt`).text()).resolves.toBe('//img.yaocen.example/a.png');
});

test('aborts a write that gets no response within a minute', async () => {
  jest.useFakeTimers();
  sent.mockImplementation(() => new Promise(() => {}));
  const failure = errorOf(httpClient.post(url`/api/order`).send({}));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await failure).toMatchObject({ name: 'RequestError', status: undefined });
  expect(sentRequest().signal?.aborted).toBe(true);
});
