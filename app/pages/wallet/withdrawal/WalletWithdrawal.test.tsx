import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { handleBackKey } from 'app/components/overlay/layers';
import { Toast } from 'app/components/overlay/Toast';
import { openTestApp } from 'app/testing/testApp';
import { getBalance } from 'backend/domain/wallet/transactionHistory';

const WITHDRAWAL = 'POST /api/quorvel/newretail/wallet/accounts/withdrawal';
const BALANCE = 'GET /api/quorvel/member/walletAmount';
const PASSWORD = '请输入支付密码';

async function openWithdrawal() {
  const app = await openTestApp({ as: '13800000002' });
  await app.open('WalletWithdrawal');
  fireEvent.changeText(await screen.findByLabelText('提现金额'), '100');
  return {
    ...app,
    confirm: async () => {
      await app.press('立即提现');
      fireEvent.changeText(screen.getByLabelText(PASSWORD), '123456');
      await app.press('确定');
    },
    balance: () => getBalance(app.backend.state, 1002, 'money'),
  };
}

it('shows a withdrawal as successful even if the new balance fails to load', async () => {
  const { confirm, balance, backend } = await openWithdrawal();
  const before = balance();
  backend.addFault(`${BALANCE} 500`);
  const toast = screen.findByText('提现成功');
  await confirm();
  await toast;
  await screen.findByText('加载失败，点击重试');
  expect(screen.queryByLabelText(PASSWORD)).toBeNull();
  expect(balance()).toBe(before - 10_000);
});

it("the password dialog can't be closed while a withdrawal is being sent", async () => {
  const { confirm, balance, backend, store } = await openWithdrawal();
  const before = balance();
  const respond = backend.holdResponse(WITHDRAWAL);
  const done = confirm();
  await waitFor(() => expect(backend.requestsTo(WITHDRAWAL)).toHaveLength(1));
  fireEvent.press(screen.getByText('忘记支付密码？'));
  fireEvent.press(screen.getByText('取消'));
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(handleBackKey()).toBe(true);
  await act(async () => {});
  expect(screen.getByLabelText(PASSWORD)).toBeOnTheScreen();
  expect(store.getState().router.currentRoute).toBe('WalletWithdrawal');
  respond();
  await done;
  await waitFor(() => expect(screen.queryByLabelText(PASSWORD)).toBeNull());
  expect(balance()).toBe(before - 10_000);
});

it('shows why a withdrawal was rejected, even if the user has left the screen', async () => {
  const { confirm, backend, navigation } = await openWithdrawal();
  const toast = jest.spyOn(Toast, 'info');
  const respond = backend.holdResponse(WITHDRAWAL, { status: 200, body: { code: 30, message: '余额不足' } });
  void confirm();
  await waitFor(() => expect(backend.requestsTo(WITHDRAWAL)).toHaveLength(1));
  await act(() => navigation.navigate('Home'));
  respond();
  await screen.findByText('余额不足');
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['余额不足']);
});

it('after a withdrawal with an unknown outcome, another one can start only once the balance has loaded', async () => {
  const { confirm, press, backend, store } = await openWithdrawal();
  backend.addFault(`${WITHDRAWAL} 500`);
  backend.addFault(`${BALANCE} 500`);
  await confirm();
  await screen.findByText('提现结果未知');
  expect(screen.queryByText(/请稍后重试/)).toBeNull();
  await press('知道了');
  await press('立即提现');
  expect(screen.queryByLabelText(PASSWORD)).toBeNull();

  backend.state.faults.length = 0;
  await press('立即提现');
  fireEvent.changeText(screen.getByLabelText(PASSWORD), '12345');
  await press('确定');
  expect(screen.queryByLabelText(PASSWORD)).toBeNull();
  await screen.findByLabelText(PASSWORD);
  await press('忘记支付密码？');
  expect(store.getState().router.currentRoute).toBe('AuthPasswordRetrieve');
});

it('reports a withdrawal with an unknown outcome again if its dialog was closed by an expired session', async () => {
  const { confirm, open, back, backend } = await openWithdrawal();
  backend.addFault(`${WITHDRAWAL} 500`);
  await confirm();
  await screen.findByText('提现结果未知');
  act(() => dialogStack.closeDismissible());
  expect(screen.queryByText('提现结果未知')).toBeNull();
  await back();
  await open('WalletWithdrawal');
  await screen.findByText('上次提现结果未知');
});
