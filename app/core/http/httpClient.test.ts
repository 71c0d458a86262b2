import * as network from 'app/core/device/network';
import { Csrf } from 'app/core/valueHolders';
import type { Paging } from 'app/records/paging';
import { httpClient, RequestError } from './httpClient';
import { setShopId } from './shopId';
import { rawUrl, type Url, url } from './url';

const MALL = 'http://mall.test';
const isOnline = jest.spyOn(network, 'isConnected');
const sent = jest.spyOn(globalThis, 'fetch');
const answerWith = (text: string, status = 200) =>
  sent.mockImplementation(async () => new Response(text, { status }));
const lastCall = () => {
  const [address, options] = sent.mock.calls[0];
  return { address: String(address).replace(MALL, ''), ...options };
};

beforeEach(() => {
  sent.mockReset();
  isOnline.mockReset().mockResolvedValue(true);
  answerWith('{}');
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
])('in the app of shop %p, %s is asked for that shop', async (shopId, path, query, address) => {
  setShopId(shopId);
  await httpClient.get(rawUrl(path)).query(query);
  expect(lastCall().address).toBe(address);
});

test('what is put into an address stays where it was put', async () => {
  await httpClient
    .get(url`/api/order/${'../pay?x=1#'}/detail`)
    .query({ q: 'a&b=c', ids: [1, 2], none: undefined });
  expect(lastCall().address).toBe('/api/order/..%2Fpay%3Fx%3D1%23/detail?q=a%26b%3Dc&ids=1&ids=2');
  expect(() => url`/api/order/${'..'}/detail`).toThrow();
  expect(() => url`/api/order/${''}/detail`).toThrow();
});

test.each([
  ['/api/user', true],
  ['http://mall.test/api/user', true],
  ['https://img.yaocen.example/a', true],
  ['https://yaocen.example.evil.example/a', false],
  ['https://evil.example/?x=yaocen.example', false],
  ['https://m.yaocen.example@evil.example/', false],
  ['https://evilyaocen.example/', false],
])('the login goes to %s: %p', async (address, isOurs) => {
  Csrf.set('secret');
  await httpClient.get(rawUrl(address));
  const { credentials, headers } = lastCall();
  expect(credentials).toBe(isOurs ? 'include' : 'omit');
  expect((headers as Record<string, string>)['x-csrf-token']).toBe(isOurs ? 'secret' : undefined);
});

test('an order is sent once, however often its answer is asked for', async () => {
  const request = httpClient.post(url`/api/order`).send({ item: 1 });
  await Promise.all([request, request.then(), request.catch(() => {}), request.succeeded()]);
  expect(sent).toHaveBeenCalledTimes(1);
  expect(lastCall()).toMatchObject({ method: 'POST', body: '{"item":1}' });
});

test('a form is sent as a form', async () => {
  await httpClient.post(url`/api/login`).type('form').send({ name: 'a b', code: '1&2' });
  expect(lastCall()).toMatchObject({
    body: 'name=a%20b&code=1%262',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
  });
});

const failureOf = (request: PromiseLike<unknown>) =>
  request.then(
    () => undefined,
    (failure: RequestError) => failure,
  );

test.each([
  ['a refusal', () => answerWith('{"message":"库存不足","status":400}', 400), 400, '库存不足'],
  ['a gateway that fails', () => answerWith('<html>Bad gateway</html>', 502), 502, undefined],
  [
    'a web page in place of the answer',
    () => answerWith('\n<!DOCTYPE html><p>Log in</p>'),
    undefined,
    undefined,
  ],
  [
    "a hotel's script in its place",
    () => answerWith('<script>location.href="/log-in"</script>'),
    undefined,
    undefined,
  ],
  [
    'a page that begins with words',
    () => answerWith('Please wait ...<script>location.href="/log-in"</script>'),
    undefined,
    undefined,
  ],
  ['no network', () => sent.mockRejectedValue(new TypeError('Network request failed')), undefined, undefined],
])('%s fails in the one way', async (_, prepare, status, message) => {
  prepare();
  const failure = await failureOf(httpClient.get(url`/api/cart`).query({ token: 'secret' }));
  expect(failure).toBeInstanceOf(RequestError);
  expect([failure?.status, failure?.response?.body?.message]).toEqual([status, message]);
  expect(failure?.request).toBe(`GET ${MALL}/api/cart`);
});

const offline = () => sent.mockRejectedValue(new TypeError('Network request failed'));
const unsent = () =>
  sent.mockRejectedValue(new Error('fetch failed: java.io.IOException: Not sent: timeout'));

test.each([
  ['the word of the mall', httpClient.post, () => answerWith('{"message":"服务繁忙"}', 500), false],
  ['a mall that broke down', httpClient.post, () => answerWith('', 500), true],
  ['its English', httpClient.post, () => answerWith('{"message":"Internal Server Error"}', 500), true],
  ['a gateway, whatever it says', httpClient.post, () => answerWith('{"message":"Timeout"}', 504), true],
  ['no answer', httpClient.put, offline, true],
  ['no answer to a question', httpClient.get, offline, false],
  ['no answer to a question that changes something', (to: Url) => httpClient.get(to).writes(), offline, true],
  ['a server that it never reached', httpClient.post, unsent, false],
  ['no network to send it through', httpClient.post, () => isOnline.mockResolvedValue(false), false],
  ['a moment without a network', httpClient.post, () => isOnline.mockResolvedValueOnce(false), true],
  ['half an answer', httpClient.post, () => answerWith('{"id":80'), true],
])('after %s it may have been done: %#', async (_, call, prepare, isLost) => {
  offline();
  prepare();
  expect(await failureOf(call(url`/api/order`))).toMatchObject({ isLost });
});

// On Android the question waits behind whatever blocks the thread that all of Expo's modules share.
test('a write leaves the phone also while the state of the network is not to be had', async () => {
  isOnline.mockReturnValue(new Promise(() => {}));
  expect(await httpClient.post(url`/api/order`)).toMatchObject({ status: 200 });
});

test('nulls are missing fields, and the text of an amount is its number', async () => {
  answerWith('{"payment":null,"id":1,"fee":"9900"}');
  expect(await httpClient.get<object>(url`/api/order`).body()).toStrictEqual({ id: 1, fee: 9900 });
});

test.each([
  ['[1,null]', [1]],
  ['[{"id":1},{"i', 'RequestError'],
  ['', []],
  ['null', []],
  ['{}', 'RequestError'],
  ['"text"', 'RequestError'],
])('of %p a list makes %p', async (text, rows) => {
  answerWith(text);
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
])('%p says yes: %p', async (text, isYes) => {
  answerWith(text);
  expect(await httpClient.get(url`/api/order/cancel`).succeeded()).toBe(isYes);
});

test.each([
  ['3', 3],
  ['"3"', 3],
  ['""', 'RequestError'],
  ['[3]', 'RequestError'],
])('of %p a number makes %p', async (text, number) => {
  answerWith(text);
  const count = httpClient.get<number>(url`/api/count`).number();
  expect(await count.catch(({ name }: Error) => name)).toBe(number);
});

test('what came is of the kind that was asked for; what was written counts as done', async () => {
  answerWith('[]');
  await expect(httpClient.get<object>(url`/api/user`).body()).rejects.toBeInstanceOf(RequestError);
  await expect(httpClient.post<object>(url`/api/order`).body()).resolves.toEqual([]);
  await expect(httpClient.get<Paging<number>>(url`/api/orders`).page()).rejects.toBeInstanceOf(RequestError);
  answerWith('{"total":0,"data":null}');
  await expect(httpClient.get<Paging<number>>(url`/api/orders`).page()).resolves.toMatchObject({ data: [] });
  await expect(httpClient.get(url`/api/receipt`).text()).rejects.toBeInstanceOf(RequestError);
  answerWith('//img.yaocen.example/a.png');
  await expect(httpClient.get(url`/api/receipt`).text()).resolves.toBe('//img.yaocen.example/a.png');
});

test('a request that is never answered ends, and lets go of its connection', async () => {
  jest.useFakeTimers();
  sent.mockImplementation(() => new Promise(() => {}));
  const failure = failureOf(httpClient.post(url`/api/order`).send({}));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await failure).toMatchObject({ name: 'RequestError', status: undefined });
  expect(lastCall().signal?.aborted).toBe(true);
});
