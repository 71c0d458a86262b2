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
import { getBalance } from 'backend/domain/wallet/transactions';
import { Linking } from 'react-native';

const SHOPPER = '13800000001';
const EMPLOYEE = '13800000002';
const DAY = 86_400_000;
const STATUS = 'GET /api/quorvel/newretail/wallet/accounts/status';

type App = Awaited<ReturnType<typeof openTestApp>>;

const screenOnTop = ({ store }: App) => store.getState().router.currentRoute;
const balanceIn = ({ backend }: App) => amountFormat(getBalance(backend.state, 1002, 'money'));

it('lets nobody withdraw who lacks something, and guesses nothing while the server is silent', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  await app.open('Me');
  await screen.findByText(balanceIn(app));
  for (const [answer, request] of [
    ['{"isOpenAccountSuccess":false,"payStatus":1,"bankStatus":true}', '请先进行实名认证'],
    ['{"isOpenAccountSuccess":true,"payStatus":0,"bankStatus":false}', '请设置支付密码'],
    ['{"isOpenAccountSuccess":true,"payStatus":1,"bankStatus":false}', '请先绑定银行卡'],
  ]) {
    app.backend.state.faults.length = 0;
    app.backend.addFault(`${STATUS} ${answer}`);
    await app.press('余额提现');
    await screen.findByText(request);
    await app.press('取消');
  }
  app.backend.state.faults.length = 0;
  app.backend.addFault(`${STATUS} 500`);
  await app.press('余额提现');
  expect(screen.queryByText('取消')).toBeNull();
  expect(screenOnTop(app)).toBe('HomeNavigator');

  app.backend.state.faults.length = 0;
  await app.press('余额提现');
  expect(screenOnTop(app)).toBe('WalletWithdrawal');
});

it('tells nobody of 0 yuan whose money could not be asked for', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  app.backend.addFault('GET /api/quorvel/member/walletAmount 500');
  await app.open('Me');
  await screen.findByText('加载失败，点击重试');
  expect(screen.queryByText('0.00')).toBeNull();
  app.backend.state.faults.length = 0;
  await app.press('加载失败，点击重试');
  await screen.findByText(balanceIn(app));
});

it('tells why the payment password does not open while the balance is missing too', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  app.backend.addFault('GET /api/quorvel/member/walletAmount 500');
  app.backend.addFault(`${STATUS} 500`);
  await app.open('Me');
  await screen.findByText('加载失败，点击重试');
  await app.press('支付密码');
  await screen.findByText('服务繁忙，请稍后重试');
});

it('shows the money of today to who comes back the next day', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  await app.open('Me');
  screen.getByText(balanceIn(app));
  const yesterdays = balanceIn(app);
  app.advanceTime(31 * DAY);
  expect(balanceIn(app)).not.toBe(yesterdays);
  simulateDevice.setAppState('active');
  await screen.findByText(balanceIn(app));
});

it('shows the shop and the wallet of somebody who has just been accepted as a promoter', async () => {
  const app = await openTestApp({ as: SHOPPER });
  await app.open('Me');
  expect(screen.queryByText('我的店')).toBeNull();
  findPerson(app.backend.state.people, 1001).isRetailer = true;
  app.advanceTime(DAY);
  simulateDevice.setAppState('active');
  await screen.findByText('我的店');
  expect(screen.getByText('余额提现')).toBeOnTheScreen();
});

it('switches to the partner shop that the user has moved to', async () => {
  const app = await openTestApp({ as: '13800000017' });
  await app.open('Me');
  findPerson(app.backend.state.people, 1017).extra.o2oShopIdRelation = '58';
  app.advanceTime(DAY);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(getShopId()).toBe('58'));
});

it.each([
  ['a shopper', SHOPPER],
  ['a customer of a partner shop', '13800000017'],
  ['the owner of a partner shop', '13800000005'],
])('the after-sales hotline answers %s', async (_, as) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { open, press } = await openTestApp({ as });
  await open('Me');
  await press('售后热线');
  expect(openURL.mock.lastCall).toEqual([`tel:${settings.serviceHotline}`]);
});

it('says nothing when the money of today does not come by itself, and asks for it at the next return', async () => {
  const app = await openTestApp({ as: EMPLOYEE });
  await app.open('Me');
  const amount = 'GET /api/quorvel/member/walletAmount';
  app.backend.addFault(`${amount} 500`);
  const said = jest.spyOn(Toast, 'info').mockClear();
  app.advanceTime(31 * DAY);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(app.backend.requestsTo(amount).at(-1)?.status).toBe(500));
  // A message would come a moment later.
  await act(() => wait(600));
  expect(said).not.toHaveBeenCalled();
  app.backend.state.faults.length = 0;
  simulateDevice.setAppState('active');
  await screen.findByText(balanceIn(app));
});

it('knows the newest parcel before the first visit, and later shows the one seen last until there is news', async () => {
  const app = await openTestApp({ as: SHOPPER });
  app.backend.addFault('GET /api/quorvel/express/top 500');
  await app.open('Me');
  screen.getByText('最新物流');

  // The next start of the app knows no more than the device.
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

it('says nothing of a member whose record is missing, and asks no guest in for it', async () => {
  const app = await openTestApp({ as: SHOPPER });
  app.backend.addFault('GET /api/quorvel/member 401');
  await app.open('MemberCenter');
  await screen.findByText('重新加载');
  expect(screen.queryByText('V1')).toBeNull();
  expect(screenOnTop(app)).toBe('MemberCenter');
  app.backend.state.faults.length = 0;
  await app.press('重新加载');
  await screen.findByText('距离升级V3会员还剩9000成长值');
});

it('a mall without member points begins with everybody at V1, and is not asked for them', async () => {
  const { open, backend } = await openTestApp({ as: SHOPPER });
  backend.addFault('GET /api/app/config {"member.point.enable":{"value":"false"}}');
  await open('Cart');
  await open('MemberCenter');
  await screen.findByText('距离升级V2会员还剩1000成长值');
  expect(backend.requestsTo('GET /api/quorvel/member')).toEqual([]);
});
