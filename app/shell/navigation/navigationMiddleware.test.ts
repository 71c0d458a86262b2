import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { Toast } from 'app/components/overlay/Toast';
import { topModal } from 'app/components/sheet/topModal';
import { RequestError } from 'app/core/http/httpClient';
import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { goBack, navigateTo, openRoute, setParams } from 'app/core/navigation/actions';
import { createNavigation } from 'app/core/navigation/navigation';
import { createApp } from 'app/core/store/createApp';
import { putAndWait } from 'app/core/store/effects';
import type { Model } from 'app/core/store/model';
import { runAsTap } from 'app/core/tap';
import { PopupInfo } from 'app/core/valueHolders';
import { router } from 'app/models/router';
import type { RouteName } from 'app/pages/index';
import { createNavigationMiddleware } from './navigationMiddleware';
import { reloadOpenScreens } from './reloadOpenScreens';

jest.mock('app/core/http/loginStatus', () => ({ checkUserIsLogin: jest.fn() }));
jest.mock('app/components/account/showLoginPopup', () => ({ showLoginPopup: jest.fn() }));

type AnyAction = { type: string };
const check = jest.mocked(checkUserIsLogin);
const user = { body: { id: 7, name: 'Li' } };
const refusal = (status: number) =>
  new RequestError('', 'GET /api/user', { status, text: '', body: undefined });

/** Whoever the check lets through has a mobile number. */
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

/** The way between screens over a store that only remembers what else was dispatched. */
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
    const stands = await navigation.dispatch(openRoute(routeName as RouteName, params));
    await jest.advanceTimersByTimeAsync(250);
    return stands;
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
])('%s with %p loads its first data', async (routeName, params, actions) => {
  const { open, dispatched } = start();
  expect(await open(routeName, params)).toBe(true);
  expect(dispatched).toEqual(actions);
});

test('an effect takes the same road', async () => {
  let stands: boolean | undefined;
  const { dispatched, current } = start(function* () {
    stands = yield* putAndWait(navigateTo('OrderDetail', { orderId: 88 }));
  });
  expect(current()).toBe('HomeNavigator');
  await jest.advanceTimersByTimeAsync(0);
  expect([stands, current(), dispatched]).toEqual([
    true,
    'OrderDetail',
    [{ type: 'order/getOrderDetail', param: { orderId: 88 } }],
  ]);
});

test('going back loads nothing again, new parameters do', async () => {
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

test('in a new window each screen asks again, once it is seen', async () => {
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

test('a guest gets the login in place of the orders', async () => {
  const { open, dispatched, current } = start();
  check.mockRejectedValue(refusal(401));
  expect(await open('OrderDetail', { orderId: 88 })).toBe(false);
  expect(showLoginPopup).toHaveBeenCalledWith(
    expect.objectContaining({ routeName: 'OrderDetail', params: { orderId: 88 } }),
  );
  expect([current(), dispatched]).toEqual(['HomeNavigator', []]);
});

test('without an answer about the login nothing opens, which the person is told', async () => {
  const { open, current } = start();
  const told = jest.spyOn(Toast, 'info');
  check.mockRejectedValue(refusal(502));
  expect(await open('OrderList')).toBe(false);
  expect(told).toHaveBeenCalledWith('当前网络异常，请稍后重试');
  expect([current(), jest.mocked(showLoginPopup).mock.calls]).toEqual(['HomeNavigator', []]);
});

test('who moves on while the login is checked is not pulled back', async () => {
  const { open, current } = start();
  check.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1000, user)));
  const late = open('OrderList');
  await open('SearchList');
  await jest.advanceTimersByTimeAsync(1000);
  expect(await late).toBe(false);
  expect(current()).toBe('SearchList');
});

test('of two taps that wait for the login check the newer counts', async () => {
  const { navigation, current } = start();
  check.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1000, user)));
  void runAsTap(() => navigation.navigate('OrderList'));
  await jest.advanceTimersByTimeAsync(500);
  void runAsTap(() => navigation.navigate('Coupons'));
  await jest.advanceTimersByTimeAsync(1500);
  expect(current()).toBe('Coupons');
});

test('a second tap in the same moment opens nothing, and what the app itself asks for follows', async () => {
  const { navigation, current } = start();
  void runAsTap(() => navigation.navigate('Item', { itemId: 1 }));
  expect(await runAsTap(() => navigation.navigate('SearchList'))).toBe(false);
  const own = navigation.navigate('Category');
  expect(current()).toBe('Item');
  await jest.advanceTimersByTimeAsync(250);
  expect([await own, current()]).toEqual([true, 'HomeNavigator']);
});

test('a film that fails at once can be left', async () => {
  const { navigation, current, key, store } = start();
  void navigation.navigate('ItemVideo', { uri: '' });
  createNavigation(store.dispatch, key()).goBack();
  expect(current()).toBe('ItemVideo');
  await jest.advanceTimersByTimeAsync(250);
  expect(current()).toBe('HomeNavigator');
});

test('a new screen stands after a second tap and its slide', async () => {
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

test('a screen may close itself and open the next', async () => {
  const { open, current, key, store } = start();
  await open('SearchList');
  await open('Item', { itemId: 1 });
  const item = createNavigation(store.dispatch, key());
  item.goBack();
  expect([await item.navigate('Category'), current()]).toEqual([true, 'HomeNavigator']);
  await jest.advanceTimersByTimeAsync(250);
  expect(await item.navigate('Me')).toBe(false);
});

test('a covered screen opens another one only by a tap', async () => {
  const { open, current, key, store } = start();
  await open('OrderDetail', { orderId: 1 });
  const order = createNavigation(store.dispatch, key());
  await open('SearchList');
  expect([await order.navigate('Category'), current()]).toEqual([false, 'SearchList']);
  expect([await runAsTap(() => order.navigate('Category')), current()]).toEqual([true, 'HomeNavigator']);
});

test('what a closed screen still asks for changes nothing', async () => {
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
