import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dialogStack } from 'app/components/dialog/dialogStack';
import { openRoute } from 'app/core/navigation/actions';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';
import { ORDER_CASES } from 'mall/records/book/cases';
import type { RouteName } from '.';

const shopper = { as: '13800000001' };
/** The next screen stands by then. */
const SLIDE_MS = 500;

/** Presses the button, and goes back before its answer comes. */
async function leaveBeforeAnswer(route: RouteName, params: object, button: string, call: string) {
  const { navigation, settled, mall } = await openTestApp(shopper);
  await navigation.dispatch(openRoute(route, params));
  await settled();
  const pressed = (await screen.findAllByText(button)).at(-1);
  const before = mall.asked(call).length;
  const answer = mall.hold(call);
  fireEvent.press(pressed as NonNullable<typeof pressed>);
  await waitFor(() => expect(mall.asked(call).length).toBeGreaterThan(before));
  act(() => navigation.goBack());
  await wait(SLIDE_MS);
  answer();
  await wait(SLIDE_MS);
}

test('a missing real name is not asked for over the next screen', async () => {
  const call = 'GET /api/quorvel/newretail/wallet/accounts/status';
  await leaveBeforeAnswer('BankCardList', {}, '添加银行卡', call);
  expect(dialogStack.get()).toEqual([]);
});

test('a success that comes after leaving is told without a dialog', async () => {
  const { paid } = ORDER_CASES;
  const call = `POST /api/quorvel/buyer/order/receiver-infos/${paid}`;
  await leaveBeforeAnswer('UpdateReceiver', { orderId: paid }, '确认修改', call);
  await screen.findByText('收货信息修改成功');
  expect(dialogStack.get()).toEqual([]);
});
