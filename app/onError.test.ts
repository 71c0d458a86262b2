import { dialogStack, showDialog } from './components/dialog/dialogStack';
import { Toast } from './components/overlay/Toast';
import { RequestError } from './core/http/httpClient';
import { fetchLoginStatus } from './core/http/loginStatus';
import { handleUnknownOutcome } from './core/http/unknownOutcome';
import type { Dispatch } from './core/store/action';
import { createOrigin } from './core/store/effectOrigin';
import { recordTouch } from './core/tap';
import { onError } from './onError';

jest.mock('./core/http/loginStatus', () => ({ fetchLoginStatus: jest.fn() }));

const NETWORK_TEXT = '当前网络异常，请稍后重试';
const toast = jest.spyOn(Toast, 'info');

const createError = (status: number, body?: object) =>
  new RequestError('', 'GET http://server.test/api/cart', {
    status,
    text: JSON.stringify(body) ?? '',
    body: body as never,
  });

/**
 * Reports the error, and returns the routes that open and the actions that are dispatched. `isLogin` is the result of
 * the login check.
 */
async function actionsAfter(failure: unknown, isLogin = false) {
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

test('shows no error before the user has touched the screen', async () => {
  await actionsAfter(createError(500, { message: '服务繁忙' }));
  expect(toast).not.toHaveBeenCalled();
});

test.each([
  ["the server's message", createError(500, { message: '库存不足' }), ['库存不足', 2]],
  [
    "a friendlier message than the server's",
    createError(400, { message: '优惠券超出设定发送量' }),
    ['优惠券已经抢光啦~', 2],
  ],
  [
    "the server's message after a 403",
    createError(403, { message: '优惠券超出设定发送量' }),
    ['优惠券超出设定发送量', 2],
  ],
  ['a generic message if the server sends none', createError(502), [NETWORK_TEXT, 2]],
  ['the meaning of an error code', createError(500, { message: 'coupon.sendment.invalid' }), ['无效活动', 2]],
  [
    "a generic message instead of a gateway's",
    createError(504, { message: 'Gateway Timeout' }),
    [NETWORK_TEXT, 2],
  ],
  ["the server's message during maintenance", createError(503, { message: '系统维护中' }), ['系统维护中', 2]],
  [
    "a generic message if the server's isn't a string",
    createError(500, { message: { code: 1 } }),
    [NETWORK_TEXT, 2],
  ],
  ['a generic message if there is no response', new RequestError('offline', 'GET /api/cart'), [NETWORK_TEXT]],
  ['a generic message after an error in the app', new TypeError('x is undefined'), [NETWORK_TEXT]],
])('shows %s', async (_, failure, shown) => {
  recordTouch();
  expect(await actionsAfter(failure)).toEqual([]);
  expect(toast.mock.calls).toEqual([shown]);
});

test('shows a lost response only if no caller of handleUnknownOutcome waits for it', async () => {
  recordTouch();
  const createLostError = () =>
    new RequestError('', 'POST http://server.test/api/cart', undefined, createOrigin(), true);
  const awaited = createLostError();
  const send = async () => {
    void actionsAfter(awaited);
    throw awaited;
  };
  expect(await handleUnknownOutcome(send, () => 'unknown')).toBe('unknown');
  await jest.advanceTimersByTimeAsync(500);
  expect(toast).not.toHaveBeenCalled();

  const pendingRequest = new Promise<void>(() => {});
  void handleUnknownOutcome(
    () => pendingRequest,
    () => {},
  );
  await actionsAfter(createLostError());
  expect(toast).toHaveBeenCalledTimes(1);
});

test('if the session has expired, closes open dialogs and opens the login form', async () => {
  const renderContent = () => null;
  showDialog({ renderContent, closeOnBackKey: true, disableCloseOnMaskClicked: true });
  const forced = showDialog({ renderContent, disableCloseOnMaskClicked: true });
  // Opens while the app checks whether the session has expired.
  setTimeout(() => showDialog({ renderContent }), 100);
  expect(await actionsAfter(createError(401))).toEqual(['Login']);
  expect(toast).not.toHaveBeenCalled();
  expect(dialogStack.get()).toHaveLength(1);
  forced.close();
  expect(dialogStack.get()).toEqual([]);
});

test('a 401 during a valid session reloads the account, at most once every five seconds', async () => {
  jest.setSystemTime(new Date(2027, 0, 2));
  expect(await actionsAfter(createError(401), true)).toEqual(['user/getUserInfo']);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await actionsAfter(createError(401), true)).toEqual([]);
  await jest.advanceTimersByTimeAsync(3000);
  expect(await actionsAfter(createError(401), true)).toEqual(['user/getUserInfo']);
});
