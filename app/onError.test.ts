import { dialogStack, showDialog } from './components/dialog/dialogStack';
import { Toast } from './components/overlay/Toast';
import { RequestError } from './core/http/httpClient';
import { fetchLoginStatus } from './core/http/loginStatus';
import { handleUnknownOutcome } from './core/http/unknownOutcome';
import { createOrigin } from './core/store/account';
import type { Dispatch } from './core/store/action';
import { recordTouch } from './core/tap';
import { onError } from './onError';

jest.mock('./core/http/loginStatus', () => ({ fetchLoginStatus: jest.fn() }));

const NETWORK_TEXT = '当前网络异常，请稍后重试';
const toast = jest.spyOn(Toast, 'info');

const refusal = (status: number, body?: object) =>
  new RequestError('', 'GET http://mall.test/api/cart', {
    status,
    text: JSON.stringify(body) ?? '',
    body: body as never,
  });

/** What follows the failure, when the server says that the user is or isn't logged in. */
async function after(failure: unknown, isLogin = false) {
  jest.mocked(fetchLoginStatus).mockResolvedValue({ isLogin });
  const dispatch = jest.fn(async () => ({ isLogin }));
  void onError(failure, dispatch as unknown as Dispatch);
  await jest.advanceTimersByTimeAsync(500);
  return (dispatch.mock.calls as unknown as [{ type: string; routeName?: string }][])
    .map(([action]) => action.routeName ?? action.type)
    .filter((type) => type !== 'user/getUser');
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2027, 0, 1) });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  toast.mockClear();
});

test('whoever has only opened the app reads nothing', async () => {
  await after(refusal(500, { message: '服务繁忙' }));
  expect(toast).not.toHaveBeenCalled();
});

test.each([
  ['the words of the server', refusal(500, { message: '库存不足' }), ['库存不足', 2]],
  [
    'better words than the server has',
    refusal(400, { message: '优惠券超出设定发送量' }),
    ['优惠券已经抢光啦~', 2],
  ],
  ['a refused right', refusal(403, { message: '优惠券超出设定发送量' }), ['优惠券超出设定发送量', 2]],
  ['an answer without words', refusal(502), [NETWORK_TEXT, 2]],
  ['a code of the mall in words', refusal(500, { message: 'coupon.sendment.invalid' }), ['无效活动', 2]],
  ["a gateway's own words", refusal(504, { message: 'Gateway Timeout' }), [NETWORK_TEXT, 2]],
  ['why the mall is closed', refusal(503, { message: '系统维护中' }), ['系统维护中', 2]],
  ['an answer with something else for words', refusal(500, { message: { code: 1 } }), [NETWORK_TEXT, 2]],
  ['no answer', new RequestError('offline', 'GET /api/cart'), [NETWORK_TEXT]],
  ['a fault of the app', new TypeError('x is undefined'), [NETWORK_TEXT]],
])('a guest reads %s', async (_, failure, shown) => {
  recordTouch();
  expect(await after(failure)).toEqual([]);
  expect(toast.mock.calls).toEqual([shown]);
});

test('an answer that got lost is told by whoever waits for that very one, or else here', async () => {
  recordTouch();
  const lost = () => new RequestError('', 'POST http://mall.test/api/cart', undefined, createOrigin(), true);
  const awaited = lost();
  const send = async () => {
    void after(awaited);
    throw awaited;
  };
  expect(await handleUnknownOutcome(send, () => 'unknown')).toBe('unknown');
  await jest.advanceTimersByTimeAsync(500);
  expect(toast).not.toHaveBeenCalled();

  const isOnItsWay = new Promise<void>(() => {});
  void handleUnknownOutcome(
    () => isOnItsWay,
    () => {},
  );
  await after(lost());
  expect(toast).toHaveBeenCalledTimes(1);
});

test('a login that has ended leads to the login screen, and no question lies over it', async () => {
  const renderContent = () => null;
  showDialog({ renderContent, closeOnBackKey: true, disableCloseOnMaskClicked: true });
  const forced = showDialog({ renderContent, disableCloseOnMaskClicked: true });
  // Opens while the app checks whether the session has expired.
  setTimeout(() => showDialog({ renderContent }), 100);
  expect(await after(refusal(401))).toEqual(['Login']);
  expect(toast).not.toHaveBeenCalled();
  expect(dialogStack.get()).toHaveLength(1);
  forced.close();
  expect(dialogStack.get()).toEqual([]);
});

test('a login that still holds loads the account again, once in five seconds', async () => {
  jest.setSystemTime(new Date(2027, 0, 2));
  expect(await after(refusal(401), true)).toEqual(['user/getUserInfo']);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await after(refusal(401), true)).toEqual([]);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await after(refusal(401), true)).toEqual(['user/getUserInfo']);
});
