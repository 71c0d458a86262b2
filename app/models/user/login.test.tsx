import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { nativePhone } from 'app/core/device/nativePhone';
import { getShopId } from 'app/core/http/shopId';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import { CancelledError } from 'app/core/store/action';
import { ACCOUNT_CHANGED } from 'app/core/store/effectOrigin';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { initialUserState } from './state';

type TestApp = Awaited<ReturnType<typeof openTestApp>>;

const submitLogin = ({ store }: TestApp, loginBy: string, password = 'Aa123456') =>
  act(() =>
    store.dispatch({
      type: 'user/login',
      payload: { user: { loginBy, password, isCompany: false }, isFastLogin: false },
    }),
  );

async function logIn(app: TestApp, loginBy: string, password?: string) {
  const outcome = await submitLogin(app, loginBy, password);
  await app.settled();
  return outcome;
}

const logOut = ({ store }: TestApp) => act(() => store.dispatch({ type: 'user/logout', payload: {} }));

test('a login loads the account, its roles and the badge counts', async () => {
  const app = await openTestApp();
  expect(await logIn(app, '13800000004')).toEqual({ next: 'done' });
  expect(app.store.getState().user).toMatchObject({
    isLogin: true,
    userId: 1004,
    userInfo: { nickname: '赵一鸣' },
    isRetailerInShop: true,
    unReadMsgNum: expect.any(Number),
    loginInfo: { qiyuInfo: expect.any(Object) },
  });
  expect(await getStore('accessToken')).not.toBe('');
});

test('encodes the password before sending it', async () => {
  const app = await openTestApp();
  await logIn(app, '13800000001', '密码1');
  const [{ body }] = app.backend.requestsTo('POST /api/user/login/v2');
  const sent = body as { password: string; ed: string };
  expect(sent.ed).toBe('1');
  expect(Buffer.from([...sent.password].reverse().join(''), 'base64').toString()).toBe('密码1');
});

test.each([
  ['a wrong password', '13800000001', 'wrong', '用户名或密码错误'],
  ['a locked account', '13800000011', 'Aa123456', '账号已锁定，请联系客服'],
])("a login with %s shows the server's message", async (_, loginBy, password, message) => {
  const app = await openTestApp();
  // The toast disappears again, so look for it while logging in.
  const [outcome] = await Promise.all([logIn(app, loginBy, password), screen.findByText(message)]);
  expect(outcome).toEqual({ next: 'rejected' });
  expect(app.store.getState().user.isLogin).toBe(false);
});

test.each(['{}', '""'])('a login fails if the server responds with %s', async (response) => {
  const app = await openTestApp();
  app.backend.addFault(`POST /api/user/login/v2 ${response}`);
  const [outcome] = await Promise.all([
    logIn(app, '13800000001'),
    screen.findByText('当前网络异常，请稍后重试'),
  ]);
  expect(outcome).toEqual({ next: 'rejected' });
  expect(app.store.getState().user.authStatus).toBe('guest');
});

test("an account without a mobile number isn't logged in until a number is bound", async () => {
  const app = await openTestApp();
  expect(await logIn(app, 'yaocen_1009')).toMatchObject({ next: 'bind', profile: { id: 1009 } });
  expect(app.store.getState().user).toMatchObject({ isLogin: false, userId: '' });
});

test.each([
  ['a guest', undefined],
  ['another user', '13800000001'],
])('a login succeeds even if its response is lost, on a phone that %s has used before', async (_, as) => {
  const app = await openTestApp({ as });
  app.backend.addFault('POST /api/user/login/v2 lost');
  expect(await logIn(app, 'yaocen_1009')).toMatchObject({ next: 'bind', profile: { id: 1009 } });
  expect(await logIn(app, '13800000002')).toEqual({ next: 'done' });
  expect(await logIn(app, '13800000002', 'wrong')).toEqual({ next: 'rejected' });
});

test("a login that never reached the server doesn't restore the session of the previous user", async () => {
  const app = await openTestApp({ as: '13800000001' });
  // Simulates a start of the app where the login check has failed.
  app.backend.addFault('GET /api/user/hasLogin 500');
  await act(() => app.store.dispatch({ type: ACCOUNT_CHANGED } as never));
  app.backend.addFault('POST /api/user/login/v2 504');
  expect(await logIn(app, '13800000002')).toEqual({ next: 'rejected' });
});

test('a new shop owner must accept the agreement first, then enter the shop data', async () => {
  const app = await openTestApp();
  const route = () => app.store.getState().router.currentRoute;
  const reload = async () => {
    await act(() => app.store.dispatch({ type: 'user/getUserInfo' }));
    await app.settled();
  };
  expect(await logIn(app, '13800000006')).toEqual({ next: 'elsewhere' });
  expect(route()).toBe('SellerProtocol');

  app.backend.state.sellerAccounts[58].hasAcceptedAgreement = true;
  await reload();
  expect(route()).toBe('InformationMaintenance');
  await app.open('O2OShopConfirmCode', { type: 2 });
  await reload();
  expect(route()).toBe('O2OShopConfirmCode');
});

test.each([
  ['the referrer', 'POST /api/quorvel/share/track/v2 500'],
  ['customer service', 'GET /api/quorvel/user/current/qiyu 500'],
  ['the account', 'GET /api/quorvel/user/1002 500'],
])('a login succeeds even if the request for %s fails', async (_, fault) => {
  const app = await openTestApp();
  app.backend.addFault(fault);
  expect(await logIn(app, '13800000002')).toEqual({ next: 'done' });
});

test('the owner of a partner shop is in their shop soon after the login even if their profile failed to load', async () => {
  const app = await openTestApp();
  app.backend.addFault('GET /api/user/my-profile 500');
  await logIn(app, '13800000005');
  expect(getShopId()).toBeNull();
  app.backend.state.faults.length = 0;
  act(() => simulateDevice.setAppState('active'));
  await app.settled();
  expect(getShopId()).toBe('57');
});

test("logging out deletes the user's data from the state, the device and the open screens", async () => {
  const app = await openTestApp({ as: '13800000005' });
  await setStore('ORDERSEARCHKEK', ['冰箱']);
  await setStore('shareId', 'U1005');
  await app.open('Address');
  expect(getShopId()).toBe('57');

  expect(await logOut(app)).toBe(true);
  await app.settled();
  // No share ID may be sent, because its promoter would earn commission on the next user's orders.
  expect(app.backend.requestsTo('POST /api/quorvel/share/track/v2').at(-1)?.query).toEqual({});
  expect(app.store.getState().user).toEqual({
    ...initialUserState,
    imgCode: expect.any(String),
    shareInfo: {},
    authStatus: 'guest',
  });
  expect(app.store.getState().router.currentRoute).toBe('HomeNavigator');
  expect(getShopId()).toBeNull();
  expect(await Promise.all([getStore('accessToken'), getStore('ORDERSEARCHKEK')])).toEqual(['', '']);
  expect(JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()))).not.toMatch(
    /1005|13800000005|王海峰/,
  );
  expect(nativePhone.deletePickedImages).toHaveBeenCalled();
});

test("after logging out, a slow response doesn't navigate away from the tab that the user has opened", async () => {
  const app = await openTestApp({ as: '13800000001' });
  await app.open('UserSetting');
  await app.press('退出登录');
  app.backend.addFault('GET /api/user/hasLogin 1000ms');
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() => expect(app.store.getState().router.isTabNav).toBe(true));
  await app.open('Me');
  await act(() => wait(1200));
  expect(app.store.getState().router.currentTab).toBe('Me');
});

test.each([
  ['fails if the server rejects it', 'false', false],
  ['succeeds even if the response is lost', 'lost', true],
])('logging out %s', async (_, fault, isLoggedOut) => {
  const app = await openTestApp({ as: '13800000001' });
  app.backend.addFault(`POST /api/user/logout ${fault}`);
  expect(await logOut(app)).toBe(isLoggedOut);
  expect(app.store.getState().user.isLogin).toBe(!isLoggedOut);
});

test('ignores a response if another user has logged in since the request', async () => {
  const app = await openTestApp({ as: '13800000001' });
  const releaseResponse = app.backend.holdResponse('GET /api/buyer/receiver-infos', {
    body: [{ id: 501, detail: '香港中路 61 号' }],
  });
  const staleRequest = app.store.dispatch({ type: 'user/getReceiverInfo', payload: {} });
  // Don't wait until all requests have ended, because one of them is held back.
  await submitLogin(app, '13800000002');
  releaseResponse();
  await act(() => expect(staleRequest).rejects.toBeInstanceOf(CancelledError));
  expect(app.store.getState().user).toMatchObject({ userId: 1002, addressList: [] });
});

test("a login as another user closes the previous user's screens and login form", async () => {
  const app = await openTestApp();
  await app.open('LoginInner');
  expect(await logIn(app, '13800000006')).toEqual({ next: 'elsewhere' });
  const routes = () => app.store.getState().router.routes.map(({ key, routeName }) => ({ key, routeName }));
  expect(routes()).toMatchObject([{}, { routeName: 'LoginInner' }, { routeName: 'SellerProtocol' }]);
  await app.open('LoginInner');
  const [home, , , currentLogin] = routes();
  await logIn(app, '13800000002');
  expect(routes()).toEqual([home, currentLogin]);
});

test("closing the login form after the session has expired deletes the user's data", async () => {
  const app = await openTestApp({ as: '13800000001' });
  await app.open('Address');
  app.backend.state.sessions.clear();
  await act(() => app.store.dispatch({ type: 'user/getReceiverInfo', payload: {} }).catch(() => {}));
  await screen.findByText('注册');
  const routes = () => app.store.getState().router.routes.map(({ routeName }) => routeName);
  expect(routes()).toEqual(['HomeNavigator', 'Address', 'Login']);
  await app.press('关闭');
  await waitFor(() => expect(routes()).toEqual(['HomeNavigator']));
  expect(app.store.getState().user).toMatchObject({ authStatus: 'guest', ownerId: '', addressList: [] });
  expect(await getStore('accessToken')).toBe('');
});

test('opening a screen from the Me tab after the session has expired shows the login form', async () => {
  const { open, press, advanceTime, backend } = await openTestApp({ as: '13800000001' });
  await open('Me');
  backend.state.sessions.clear();
  advanceTime(600_000);
  await press('待付款');
  await screen.findByText('注册');
});

test.each([
  ['the same user', ['冰箱'], 1001],
  ['another user', '', 1002],
])('after a login by %s, the search history on the device is %j', async (_, expected, storedUserId) => {
  const app = await openTestApp();
  await setStore('baseUser', { id: storedUserId });
  await setStore('ORDERSEARCHKEK', ['冰箱']);
  await logIn(app, '13800000001');
  expect(await getStore('ORDERSEARCHKEK')).toEqual(expected);
});

test("an empty profile response doesn't ask a logged-in user to bind a mobile number", async () => {
  const app = await openTestApp({ as: '13800000001' });
  app.backend.addFault('GET /api/user/my-profile {}');
  await act(() => app.store.dispatch({ type: 'user/getUserLevel' }).catch(() => {}));
  await app.settled();
  expect(app.store.getState()).toMatchObject({
    user: { authStatus: 'member' },
    router: { currentRoute: 'HomeNavigator' },
  });
});

test('a login that is rejected because of an old CSRF token is sent again with a new one', async () => {
  const app = await openTestApp();
  app.backend.state.csrf = crypto.randomUUID();
  expect(await logIn(app, '13800000001')).toEqual({ next: 'done' });
  expect(app.backend.requestsTo('POST /api/user/login/v2').map(({ status }) => status)).toEqual([403, 200]);
});

test("a login check that started before the login doesn't undo it", async () => {
  const app = await openTestApp();
  app.backend.addFault('GET /api/user/hasLogin {"isLogin":false}');
  app.backend.state.faults[0].delay = 600;
  const check = app.store.dispatch({ type: 'user/isLogin' });
  await logIn(app, '13800000001');
  await act(() => check);
  expect(app.store.getState().user.isLogin).toBe(true);
});

test("an account that finishes loading after the logout doesn't change the screen or the shop", async () => {
  const app = await openTestApp({ as: '13800000006' });
  const releaseResponse = app.backend.holdResponse('GET /api/quorvel/user/1006');
  const staleRequest = app.store.dispatch({ type: 'user/getUserInfo' });
  await logOut(app);
  releaseResponse();
  await act(() => expect(staleRequest).rejects.toBeInstanceOf(CancelledError));
  expect(app.store.getState().router.currentRoute).toBe('HomeNavigator');
  expect(getShopId()).toBeNull();
});

test('a dismissed login form opens again only when the user retries', async () => {
  const { store, open, press, settled } = await openTestApp();
  const isLoginOpen = () => store.getState().router.currentRoute === 'Login';
  await press('首页');
  await open('NewsList', { typeName: '交易提醒', typeId: 1, level: 1 });
  await waitFor(() => expect(isLoginOpen()).toBe(true));
  await press('关闭');
  await wait(400);
  await settled();
  expect(isLoginOpen()).toBe(false);
  await press('重新加载');
  await waitFor(() => expect(isLoginOpen()).toBe(true));
});
