import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { topModal } from 'app/components/sheet/topModal';
import { openRoute } from 'app/core/navigation/actions';
import { getCurrentScreen } from 'app/core/navigation/state';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import type { RouteName } from '.';

const shopper = { as: '13800000001' };
/** After this time, the transition to the next screen is over. */
const TRANSITION_MS = 500;

/** Presses the button, and leaves the screen before the response arrives. */
async function leaveBeforeResponse(
  route: RouteName,
  params: object,
  button: string,
  call: string,
  next?: 'IntegralMall',
  typed: Record<string, string> = {},
) {
  const { navigation, settled, backend } = await openTestApp(shopper);
  await navigation.dispatch(openRoute(route, params));
  await settled();
  for (const [label, text] of Object.entries(typed)) fireEvent.changeText(screen.getByLabelText(label), text);
  const pressed = (await screen.findAllByText(button)).at(-1);
  const before = backend.requestsTo(call).length;
  const respond = backend.holdResponse(call);
  fireEvent.press(pressed as NonNullable<typeof pressed>);
  await waitFor(() => expect(backend.requestsTo(call).length).toBeGreaterThan(before));
  if (next) await navigation.navigate(next);
  else act(() => navigation.goBack());
  await wait(TRANSITION_MS);
  respond();
  await wait(TRANSITION_MS);
}

test.each<[string, RouteName, object, string, string, 'IntegralMall'?, Record<string, string>?]>([
  ['the chat with customer service', 'Item', { itemId: 10102 }, '客服', 'GET /api/qiyu/item/group'],
  [
    'the dialog with a redemption code',
    'IntegralExchange',
    {},
    '查看兑换码',
    'GET /api/quorvel/virtual/exchange/stocks/findByOrderId',
    'IntegralMall',
  ],
  [
    'the dialog about a missing identity check',
    'BankCardList',
    {},
    '添加银行卡',
    'GET /api/quorvel/newretail/wallet/accounts/status',
  ],
  [
    'the dialog for former employees',
    'LoginInner',
    {},
    '发送验证码',
    'POST /api/quorvel/user/quick-login/send-sms',
    undefined,
    { 手机号: '13800000010' },
  ],
])("%s doesn't open over the screen that the user has moved on to", async (_, ...where) => {
  await leaveBeforeResponse(...where);
  expect(dialogStack.get()).toEqual([]);
});

test('a change that succeeds after the user has left is reported by a toast instead of a dialog', async () => {
  const { paid } = TEST_ORDERS;
  const call = `POST /api/quorvel/buyer/order/receiver-infos/${paid}`;
  await leaveBeforeResponse('UpdateReceiver', { orderId: paid }, '确认修改', call);
  await screen.findByText('收货信息修改成功');
  expect(dialogStack.get()).toEqual([]);
});

test("the dialog for spending points doesn't open if the user has closed the item's sheet", async () => {
  const { open, press, navigation, settled, backend } = await openTestApp(shopper);
  await open('Item', { itemId: TEST_ITEMS.pointsItem });
  await press('立即兑换');
  const respond = backend.holdResponse('POST /api/quorvel/exchange/orders/integral/check/*');
  fireEvent.press((await screen.findAllByText('立即兑换')).at(-1) as never);
  act(() => navigation.goBack());
  await waitFor(() => expect(topModal.get().leaving).toBeUndefined());
  respond();
  await settled();
  expect(dialogStack.get()).toEqual([]);
});

test('after taps on two entries of the wallet, only the last one opens', async () => {
  const { open, settled, store, backend } = await openTestApp({ as: '13800000005' });
  await open('Me');
  const call = 'GET /api/quorvel/newretail/wallet/accounts/status';
  const before = backend.requestsTo(call).length;
  const responders = [backend.holdResponse(call, { times: 1 }), backend.holdResponse(call)];
  fireEvent.press(screen.getByText('余额提现'));
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(before + 1));
  fireEvent.press(screen.getByText('支付密码'));
  await waitFor(() => expect(backend.requestsTo(call)).toHaveLength(before + 2));
  responders[0]();
  await wait(TRANSITION_MS);
  responders[1]();
  await settled();
  expect(getCurrentScreen(store.getState().router).routeName).toBe('AuthPassword');
});
