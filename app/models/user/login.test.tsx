import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { nativePhone } from 'app/core/device/nativePhone';
import { getShopId } from 'app/core/http/shopId';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import { ACCOUNT_CHANGED } from 'app/core/store/account';
import { CancelledError } from 'app/core/store/action';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { initialUserState } from './state';

type TestApp = Awaited<ReturnType<typeof openTestApp>>;

async function logIn({ store, settled }: TestApp, loginBy: string, password = 'Aa123456') {
  const user = { loginBy, password, isCompany: false };
  const outcome = await act(() =>
    store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }),
  );
  await settled();
  return outcome;
}

const logOut = ({ store }: TestApp) => act(() => store.dispatch({ type: 'user/logout', payload: {} }));

test('a login brings the account, its roles and its badges', async () => {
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

test('a password leaves the app in its changed form only', async () => {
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
])('%s is refused in the words of the server', async (_, loginBy, password, words) => {
  const app = await openTestApp();
  // The words go by themselves.
  const [outcome] = await Promise.all([logIn(app, loginBy, password), screen.findByText(words)]);
  expect(outcome).toEqual({ next: 'refused' });
  expect(app.store.getState().user.isLogin).toBe(false);
});

test.each(['{}', '""'])('the answer %s to a login says that it failed', async (response) => {
  const app = await openTestApp();
  app.backend.addFault(`POST /api/user/login/v2 ${response}`);
  const [outcome] = await Promise.all([
    logIn(app, '13800000001'),
    screen.findByText('当前网络异常，请稍后重试'),
  ]);
  expect(outcome).toEqual({ next: 'refused' });
  expect(app.store.getState().user.authStatus).toBe('guest');
});

test('without a mobile number nobody is logged in until one is bound', async () => {
  const app = await openTestApp();
  expect(await logIn(app, 'yaocen_1009')).toMatchObject({ next: 'bind', profile: { id: 1009 } });
  expect(app.store.getState().user).toMatchObject({ isLogin: false, userId: '' });
});

test.each([undefined, '13800000001'])(
  'a login over that of %s whose answer got lost is found at the server',
  async (as) => {
    const app = await openTestApp({ as });
    app.backend.addFault('POST /api/user/login/v2 lost');
    expect(await logIn(app, 'yaocen_1009')).toMatchObject({ next: 'bind', profile: { id: 1009 } });
    expect(await logIn(app, '13800000002')).toEqual({ next: 'done' });
    expect(await logIn(app, '13800000002', 'wrong')).toEqual({ next: 'refused' });
  },
);

test('a login that never arrived is not that of whoever the server still knows', async () => {
  const app = await openTestApp({ as: '13800000001' });
  // As after a start at which the server couldn't say who is here.
  app.backend.addFault('GET /api/user/hasLogin 500');
  await act(() => app.store.dispatch({ type: ACCOUNT_CHANGED } as never));
  app.backend.addFault('POST /api/user/login/v2 504');
  expect(await logIn(app, '13800000002')).toEqual({ next: 'refused' });
});

test('a merchant who has agreed to nothing is sent to the agreement, then to give data', async () => {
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
  ['statistics', 'POST /api/quorvel/share/track/v2 500'],
  ['customer service', 'GET /api/quorvel/user/current/qiyu 500'],
  ['the account', 'GET /api/quorvel/user/1002 500'],
])('%s that fails holds up nobody who is logged in', async (_, fault) => {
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

test('logging out leaves nothing: not in the store, not on the device, not on a screen', async () => {
  const app = await openTestApp({ as: '13800000005' });
  await setStore('ORDERSEARCHKEK', ['冰箱']);
  await setStore('shareId', 'U1005');
  await app.open('Address');
  expect(getShopId()).toBe('57');

  expect(await logOut(app)).toBe(true);
  await app.settled();
  // A promoter would earn by what the next person buys.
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
  expect(nativePhone.forgetPictures).toHaveBeenCalled();
});

test('whoever has logged out goes where they like, however late the server answers', async () => {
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
  ['refuses', 'false', false],
  ['has done, though its answer got lost,', 'lost', true],
])('a logout that the server %s is told as it is', async (_, fault, isOut) => {
  const app = await openTestApp({ as: '13800000001' });
  app.backend.addFault(`POST /api/user/logout ${fault}`);
  expect(await logOut(app)).toBe(isOut);
  expect(app.store.getState().user.isLogin).toBe(!isOut);
});

test('an answer for the former person is not shown to the next', async () => {
  const app = await openTestApp({ as: '13800000001' });
  const response = app.backend.holdResponse('GET /api/buyer/receiver-infos', {
    body: [{ id: 501, detail: '香港中路 61 号' }],
  });
  const late = app.store.dispatch({ type: 'user/getReceiverInfo', payload: {} });
  await logIn(app, '13800000002');
  response();
  await act(() => expect(late).rejects.toBeInstanceOf(CancelledError));
  expect(app.store.getState().user).toMatchObject({ userId: 1002, addressList: [] });
});

test("another person who logs in over a screen finds it gone, and the former one's login under it", async () => {
  const app = await openTestApp();
  await app.open('LoginInner');
  expect(await logIn(app, '13800000006')).toEqual({ next: 'elsewhere' });
  const routes = () => app.store.getState().router.routes.map(({ key, routeName }) => ({ key, routeName }));
  expect(routes()).toMatchObject([{}, { routeName: 'LoginInner' }, { routeName: 'SellerProtocol' }]);
  await app.open('LoginInner');
  const [home, , , inUse] = routes();
  await logIn(app, '13800000002');
  expect(routes()).toEqual([home, inUse]);
});

test('a login that runs out leaves nothing to whoever closes the form', async () => {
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

test('whoever finds by a tap on a tab that their login has ended is offered a new one', async () => {
  const { open, press, advanceTime, backend } = await openTestApp({ as: '13800000001' });
  await open('Me');
  backend.state.sessions.clear();
  advanceTime(600_000);
  await press('待付款');
  await screen.findByText('注册');
});

test.each([
  ['the same person', 1001, ['冰箱']],
  ['another', 1002, ''],
])('what the device kept of its last user is there for %s: %p', async (_, former, kept) => {
  const app = await openTestApp();
  await setStore('baseUser', { id: former });
  await setStore('ORDERSEARCHKEK', ['冰箱']);
  await logIn(app, '13800000001');
  expect(await getStore('ORDERSEARCHKEK')).toEqual(kept);
});

test('a profile that names nobody asks no member to bind a number', async () => {
  const app = await openTestApp({ as: '13800000001' });
  app.backend.addFault('GET /api/user/my-profile {}');
  await act(() => app.store.dispatch({ type: 'user/getUserLevel' }).catch(() => {}));
  await app.settled();
  expect(app.store.getState()).toMatchObject({
    user: { authStatus: 'member' },
    router: { currentRoute: 'HomeNavigator' },
  });
});

test('what is refused for an old token is sent again with the new one', async () => {
  const app = await openTestApp();
  app.backend.state.csrf = crypto.randomUUID();
  expect(await logIn(app, '13800000001')).toEqual({ next: 'done' });
  expect(app.backend.requestsTo('POST /api/user/login/v2').map(({ status }) => status)).toEqual([403, 200]);
});

test('a login check that began before a login does not undo it', async () => {
  const app = await openTestApp();
  app.backend.addFault('GET /api/user/hasLogin {"isLogin":false}');
  app.backend.state.faults[0].delay = 600;
  const check = app.store.dispatch({ type: 'user/isLogin' });
  await logIn(app, '13800000001');
  await act(() => check);
  expect(app.store.getState().user.isLogin).toBe(true);
});

test('an account load that outlives its login leads nobody anywhere', async () => {
  const app = await openTestApp({ as: '13800000006' });
  const response = app.backend.holdResponse('GET /api/quorvel/user/1006');
  const late = app.store.dispatch({ type: 'user/getUserInfo' });
  await logOut(app);
  response();
  await act(() => expect(late).rejects.toBeInstanceOf(CancelledError));
  expect(app.store.getState().router.currentRoute).toBe('HomeNavigator');
  expect(getShopId()).toBeNull();
});

test('a login that was declined comes back by a tap, and not by itself', async () => {
  const { store, open, press, settled } = await openTestApp();
  const isAsked = () => store.getState().router.currentRoute === 'Login';
  await press('首页');
  await open('NewsList', { typeName: '交易提醒', typeId: 1, level: 1 });
  await waitFor(() => expect(isAsked()).toBe(true));
  await press('关闭');
  await wait(400);
  await settled();
  expect(isAsked()).toBe(false);
  await press('重新加载');
  await waitFor(() => expect(isAsked()).toBe(true));
});
