import { act, screen, waitFor } from '@testing-library/react-native';
import { Toast } from 'app/components/overlay/Toast';
import { amountFormat } from 'app/core/format/money';
import { getShopId } from 'app/core/http/shopId';
import { settings } from 'app/core/settings';
import { setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { findPerson } from 'backend/domain/accounts/people';
import { getBalance } from 'backend/domain/wallet/transactionHistory';
import { Linking } from 'react-native';

const SHOPPER = '13800000001';
const EMPLOYEE = '13800000002';
const DAY_MS = 86_400_000;
const STATUS = 'GET /api/quorvel/newretail/wallet/accounts/status';

type App = Awaited<ReturnType<typeof openTestApp>>;

const getCurrentRoute = ({ store }: App) => store.getState().router.currentRoute;
const getCurrentBalance = ({ backend }: App) => amountFormat(getBalance(backend.state, 1002, 'money'));

it('tapping 余额提现 shows which setup step is missing, and opens nothing if the request for the steps fails', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  await app.open('Me');
  await screen.findByText(getCurrentBalance(app));
  for (const [response, message] of [
    ['{"isOpenAccountSuccess":false,"payStatus":1,"bankStatus":true}', '请先进行实名认证'],
    ['{"isOpenAccountSuccess":true,"payStatus":0,"bankStatus":false}', '请设置支付密码'],
    ['{"isOpenAccountSuccess":true,"payStatus":1,"bankStatus":false}', '请先绑定银行卡'],
  ]) {
    app.backend.state.faults.length = 0;
    app.backend.addFault(`${STATUS} ${response}`);
    await app.press('余额提现');
    await screen.findByText(message);
    await app.press('取消');
  }
  app.backend.state.faults.length = 0;
  app.backend.addFault(`${STATUS} 500`);
  await app.press('余额提现');
  expect(screen.queryByText('取消')).toBeNull();
  expect(getCurrentRoute(app)).toBe('HomeNavigator');

  app.backend.state.faults.length = 0;
  await app.press('余额提现');
  expect(getCurrentRoute(app)).toBe('WalletWithdrawal');
});

it('shows an error instead of 0.00 if the balance fails to load', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  app.backend.addFault('GET /api/quorvel/member/walletAmount 500');
  await app.open('Me');
  await screen.findByText('加载失败，点击重试');
  expect(screen.queryByText('0.00')).toBeNull();
  app.backend.state.faults.length = 0;
  await app.press('加载失败，点击重试');
  await screen.findByText(getCurrentBalance(app));
});

it('tapping 支付密码 shows an error if its request fails, even if the balance has failed to load too', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  app.backend.addFault('GET /api/quorvel/member/walletAmount 500');
  app.backend.addFault(`${STATUS} 500`);
  await app.open('Me');
  await screen.findByText('加载失败，点击重试');
  await app.press('支付密码');
  await screen.findByText('服务繁忙，请稍后重试');
});

it('updates the balance when the user returns to the app on a later day', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  await app.open('Me');
  screen.getByText(getCurrentBalance(app));
  const previousBalance = getCurrentBalance(app);
  app.advanceTime(31 * DAY_MS);
  expect(getCurrentBalance(app)).not.toBe(previousBalance);
  simulateDevice.setAppState('active');
  await screen.findByText(getCurrentBalance(app));
});

it('shows the shop and the wallet when a user who has become a promoter returns to the app', async () => {
  const app = await openTestApp({ as: SHOPPER });
  await app.open('Me');
  expect(screen.queryByText('我的店')).toBeNull();
  findPerson(app.backend.state.people, 1001).isRetailer = true;
  app.advanceTime(DAY_MS);
  simulateDevice.setAppState('active');
  await screen.findByText('我的店');
  expect(screen.getByText('余额提现')).toBeOnTheScreen();
});

it('switches to another partner shop after the user has been assigned to it', async () => {
  const app = await openTestApp({ as: '13800000017' });
  await app.open('Me');
  findPerson(app.backend.state.people, 1017).extra.o2oShopIdRelation = '58';
  app.advanceTime(DAY_MS);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(getShopId()).toBe('58'));
});

it.each([
  ['a shopper', SHOPPER],
  ['a customer of a partner shop', '13800000017'],
  ['the owner of a partner shop', '13800000005'],
])('the hotline button calls the same number for %s', async (_, as) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { open, press } = await openTestApp({ as });
  await open('Me');
  await press('售后热线');
  expect(openURL.mock.lastCall).toEqual([`tel:${settings.serviceHotline}`]);
});

it('a failed background refresh of the balance shows no error, and is repeated on the next return', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  await app.open('Me');
  const amount = 'GET /api/quorvel/member/walletAmount';
  app.backend.addFault(`${amount} 500`);
  const showToast = jest.spyOn(Toast, 'info').mockClear();
  app.advanceTime(31 * DAY_MS);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(app.backend.requestsTo(amount).at(-1)?.status).toBe(500));
  // An error toast would appear with a short delay.
  await act(() => wait(600));
  expect(showToast).not.toHaveBeenCalled();
  app.backend.state.faults.length = 0;
  simulateDevice.setAppState('active');
  await screen.findByText(getCurrentBalance(app));
});

it('shows the last known shipment while the request fails, and hides it once there is none', async () => {
  const app = await openTestApp({ as: SHOPPER });
  app.backend.addFault('GET /api/quorvel/express/top 500');
  await app.open('Me');
  screen.getByText('最新物流');

  // Simulate an app start, after which the last shipment is known only from the device's storage.
  await app.open('Home');
  const lastStep = { desc: '已到达青岛', time: '2027-01-01 08:00:00' };
  await setStore('expressTop', { orderId: 800105, orderExpressTrack: { state: '昨天在路上' }, lastStep });
  await app.store.dispatch({ type: 'user/success', payload: { expressTop: null } });
  await app.open('Me');
  await screen.findByText('昨天在路上');
  screen.getByText('已到达青岛');
  app.backend.state.faults.length = 0;
  app.backend.addFault('GET /api/quorvel/express/top ""');
  await app.open('Home');
  await app.open('Me');
  expect(screen.queryByText('最新物流')).toBeNull();
});

it("shows no member level if the request for it gets a 401, and doesn't open the login", async () => {
  const app = await openTestApp({ as: SHOPPER });
  app.backend.addFault('GET /api/quorvel/member 401');
  await app.open('MemberCenter');
  await screen.findByText('重新加载');
  expect(screen.queryByText('V1')).toBeNull();
  expect(getCurrentRoute(app)).toBe('MemberCenter');
  app.backend.state.faults.length = 0;
  await app.press('重新加载');
  await screen.findByText('距离升级V3会员还剩9000成长值');
});

it("if member points are disabled, users start at V1 and the member record isn't requested", async () => {
  const { open, backend } = await openTestApp({ as: SHOPPER });
  backend.addFault('GET /api/app/config {"member.point.enable":{"value":"false"}}');
  await open('Cart');
  await open('MemberCenter');
  await screen.findByText('距离升级V2会员还剩1000成长值');
  expect(backend.requestsTo('GET /api/quorvel/member')).toEqual([]);
});
