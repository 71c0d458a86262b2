import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/overlay/Toast';
import { topModal } from 'app/components/sheet/topModal';
import { PopupInfo } from 'app/core/globals';
import { RequestError } from 'app/core/http/httpClient';
import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { goBack, navigateTo, openRoute, setParams } from 'app/core/navigation/actions';
import { createNavigation } from 'app/core/navigation/navigation';
import { createApp } from 'app/core/store/createApp';
import { putAndWait } from 'app/core/store/effects';
import type { Model } from 'app/core/store/model';
import { runAsTap } from 'app/core/tap';
import { router } from 'app/models/router';
import type { RouteName } from 'app/pages/index';
import { createNavigationMiddleware } from './navigationMiddleware';
import { reloadOpenScreens } from './reloadOpenScreens';

jest.mock('app/core/http/loginStatus', () => ({ checkUserIsLogin: jest.fn() }));
jest.mock('app/components/account/showLoginPopup', () => ({ showLoginPopup: jest.fn() }));

type AnyAction = { type: string };
const check = jest.mocked(checkUserIsLogin);
const user = { body: { id: 7, name: 'Li' } };
const createError = (status: number) =>
  new RequestError('', 'GET /api/user', { status, text: '', body: undefined });

/** Stub of the `user` model: everyone who passes the login check has a mobile number. */
const member = {
  ...(router as unknown as Model),
  namespace: 'user',
  state: {},
  reducers: {},
  effects: {
    *getUser() {
      return { isLogin: true };
    },
  },
} as unknown as Model;

/** Starts the navigation with a store that records all other actions instead of handling them. */
function start(effect?: Model['watch']) {
  const dispatched: AnyAction[] = [];
  const { store, start: run } = createApp({
    models: [{ ...(router as unknown as Model), watch: effect }, member],
    onError: jest.fn(),
    middleware: [
      createNavigationMiddleware(),
      () => (next) => (action) => {
        if (!/^(router\/|@@)|getUser$/.test((action as AnyAction).type)) dispatched.push(action as AnyAction);
        return next(action);
      },
    ],
  });
  const navigation = createNavigation(store.dispatch);
  run();
  const open = async (routeName: string, params: object = {}) => {
    const isOpen = await navigation.dispatch(openRoute(routeName as RouteName, params));
    await jest.advanceTimersByTimeAsync(250);
    return isOpen;
  };
  const current = () => store.getState().router.currentRoute;
  const key = () => store.getState().router.currentRouteKey;
  return { store, navigation, dispatched, open, current, key };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  check.mockResolvedValue(user);
});

test.each<[string, object, AnyAction[]]>([
  ['Category', {}, []],
  ['OrderDetail', { orderId: 88 }, [{ type: 'order/getOrderDetail', param: { orderId: 88 } } as AnyAction]],
  [
    'Cashier',
    { trade_status: 'OK', total_fee: '19.99', body: '1001' },
    [{ type: 'pay/getOrderInfo', payload: { fee: 1999, orderIds: ['1001'] } } as AnyAction],
  ],
  [
    'Cashier',
    { orderIds: [1, 2], fee: 300 },
    [{ type: 'pay/getOrderInfo', payload: { fee: 300, orderIds: [1, 2] } } as AnyAction],
  ],
  [
    'Me',
    {},
    [{ type: 'order/getOrderCount' }, { type: 'user/getExpressTop' }, { type: 'member/getUserMemberInfo' }],
  ],
])('opening %s with the params %j dispatches %j', async (routeName, params, actions) => {
  const { open, dispatched } = start();
  expect(await open(routeName, params)).toBe(true);
  expect(dispatched).toEqual(actions);
});

test('an effect can open a screen, which then loads its initial data', async () => {
  let isOpen: boolean | undefined;
  const { dispatched, current } = start(function* () {
    isOpen = yield* putAndWait(navigateTo('OrderDetail', { orderId: 88 }));
  });
  expect(current()).toBe('HomeNavigator');
  await jest.advanceTimersByTimeAsync(0);
  expect([isOpen, current(), dispatched]).toEqual([
    true,
    'OrderDetail',
    [{ type: 'order/getOrderDetail', param: { orderId: 88 } }],
  ]);
});

test("new params reload a screen's initial data, but going back doesn't", async () => {
  const { open, navigation, dispatched, key } = start();
  await open('OrderDetail', { orderId: 1 });
  const detail = key();
  await open('SearchList');
  dispatched.length = 0;
  await navigation.dispatch(goBack());
  expect([key(), dispatched]).toEqual([detail, []]);
  await navigation.dispatch(setParams(detail, { orderId: 2 }));
  expect(dispatched).toEqual([{ type: 'order/getOrderDetail', param: { orderId: 2 } }]);
});

test('`reloadOpenScreens` reloads each screen when it becomes visible', async () => {
  const { store, open, navigation, dispatched } = start();
  await open('OrderDetail', { orderId: 1 });
  await open('SecKilling');
  dispatched.length = 0;
  reloadOpenScreens(store);
  expect(dispatched).toEqual([
    { type: 'seckilling/resetListModelState' },
    { type: 'seckilling/getSeckillingList', payload: {} },
  ]);
  await navigation.dispatch(goBack());
  await open('SearchList');
  await navigation.dispatch(goBack());
  expect(dispatched.slice(2)).toEqual([{ type: 'order/getOrderDetail', param: { orderId: 1 } }]);
});

test('a guest who opens an order gets the login form instead', async () => {
  const { open, dispatched, current } = start();
  check.mockRejectedValue(createError(401));
  expect(await open('OrderDetail', { orderId: 88 })).toBe(false);
  expect(showLoginPopup).toHaveBeenCalledWith(
    expect.objectContaining({ routeName: 'OrderDetail', params: { orderId: 88 } }),
  );
  expect([current(), dispatched]).toEqual(['HomeNavigator', []]);
});

test("if the login check fails, the screen doesn't open and an error is shown", async () => {
  const { open, current } = start();
  const toast = jest.spyOn(Toast, 'info');
  check.mockRejectedValue(createError(502));
  expect(await open('OrderList')).toBe(false);
  expect(toast).toHaveBeenCalledWith('当前网络异常，请稍后重试');
  expect([current(), jest.mocked(showLoginPopup).mock.calls]).toEqual(['HomeNavigator', []]);
});

test("a screen doesn't open after the login check if the user has moved on in the meantime", async () => {
  const { open, current } = start();
  check.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1000, user)));
  const late = open('OrderList');
  await open('SearchList');
  await jest.advanceTimersByTimeAsync(1000);
  expect(await late).toBe(false);
  expect(current()).toBe('SearchList');
});

test('if two taps wait for the login check, only the second one opens its screen', async () => {
  const { navigation, current } = start();
  check.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1000, user)));
  void runAsTap(() => navigation.navigate('OrderList'));
  await jest.advanceTimersByTimeAsync(500);
  void runAsTap(() => navigation.navigate('Coupons'));
  await jest.advanceTimersByTimeAsync(1500);
  expect(current()).toBe('Coupons');
});

test("ignores the second tap of a double tap, but not the app's own navigation", async () => {
  const { navigation, current } = start();
  void runAsTap(() => navigation.navigate('Item', { itemId: 1 }));
  expect(await runAsTap(() => navigation.navigate('SearchList'))).toBe(false);
  const own = navigation.navigate('Category');
  expect(current()).toBe('Item');
  await jest.advanceTimersByTimeAsync(250);
  expect([await own, current()]).toEqual([true, 'HomeNavigator']);
});

test('a screen that goes back immediately after opening closes once the pause is over', async () => {
  const { navigation, current, key, store } = start();
  void navigation.navigate('ItemVideo', { uri: '' });
  createNavigation(store.dispatch, key()).goBack();
  expect(current()).toBe('ItemVideo');
  await jest.advanceTimersByTimeAsync(250);
  expect(current()).toBe('HomeNavigator');
});

test('blocks touches until the transition is over', async () => {
  const { navigation, store } = start();
  const isMoving = () => store.getState().router.isMoving;
  PopupInfo.set(true);
  void navigation.navigate('Item', { itemId: 1 });
  await jest.advanceTimersByTimeAsync(500);
  expect(isMoving()).toBe(true);
  PopupInfo.set(false);
  await jest.advanceTimersByTimeAsync(100);
  expect(isMoving()).toBe(false);
});

test('a screen that has closed itself can still open another one immediately, but not later', async () => {
  const { open, current, key, store } = start();
  await open('SearchList');
  await open('Item', { itemId: 1 });
  const item = createNavigation(store.dispatch, key());
  item.goBack();
  expect([await item.navigate('Category'), current()]).toEqual([true, 'HomeNavigator']);
  await jest.advanceTimersByTimeAsync(250);
  expect(await item.navigate('Me')).toBe(false);
});

test('a covered screen can open another one only in a tap handler', async () => {
  const { open, current, key, store } = start();
  await open('OrderDetail', { orderId: 1 });
  const order = createNavigation(store.dispatch, key());
  await open('SearchList');
  expect([await order.navigate('Category'), current()]).toEqual([false, 'SearchList']);
  expect([await runAsTap(() => order.navigate('Category')), current()]).toEqual([true, 'HomeNavigator']);
});

test('ignores navigation from a closed screen', async () => {
  const { open, navigation, dispatched, key, store } = start();
  await open('SearchList');
  const closed = key();
  await navigation.dispatch(goBack());
  await open('OrderDetail', { orderId: 1 });
  dispatched.length = 0;
  const hide = jest.spyOn(topModal, 'hide');
  expect(await createNavigation(store.dispatch, closed).navigate('Category')).toBe(false);
  expect(await navigation.dispatch(goBack(closed))).toBe(false);
  expect(await navigation.dispatch(setParams(closed, { q: 'tv' }))).toBe(false);
  expect([dispatched, hide.mock.calls]).toEqual([[], []]);
});
