import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';
import { type PaymentCardValues, validateCard, validateCardPayment } from './paymentCardForm';

const filled: Partial<PaymentCardValues> = {
  accountname: '林小满',
  idCard: '37020219900101123X',
  phoneId: '13800000001',
  verificationCode: '123456',
  Validity: '0630',
  CVN2: '123',
};

test.each<[string | undefined, Partial<PaymentCardValues>]>([
  [undefined, {}],
  ['请输入正确的手机号', { phoneId: '138', accountname: '', idCard: '' }],
  ['请输入账户名称', { accountname: '', idCard: '' }],
  ['请输入正确的身份证号码', { idCard: '37020219900101123x', CVN2: '12' }],
  ['请输入正确的信用卡背面三位', { CVN2: '12', Validity: '06' }],
  ['请输入正确的有效期', { Validity: '06/3' }],
])('validateCard returns %p for valid credit card data with these changes: %j', (problem, changes) => {
  expect(validateCard({ ...filled, ...changes }, '20')).toBe(problem);
});

test("validateCardPayment checks the SMS code first, and doesn't require the CVN2 of a debit card", () => {
  const wrong = { ...filled, CVN2: '', verificationCode: '12345', phoneId: '' };
  expect(validateCardPayment(wrong, '10')).toBe('请输入正确的6位验证码');
  expect(validateCardPayment({ ...filled, CVN2: '' }, '10')).toBeUndefined();
});

const CODE = 'POST /api/quorvel/order/pay/cpcn/quick/1302';
const PAY = 'POST /api/quorvel/order/pay/cpcn/quick/1303';

test("a saved card is charged once, and its binding isn't sent with another card number", async () => {
  const { open, press, backend, advanceTime } = await openTestApp({ as: '13800000001' });
  const type = (placeholder: string, text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
  const orderIds = [TEST_ORDERS.unpaid];
  await open('GoldUnion', { orderIds, fee: 166100 });
  type('信用卡/储蓄卡', '6222020000000001');
  await press('下一步');
  await screen.findByText('中国工商银行');
  type('请输入身份证号码', '370202199001011234');

  type('信用卡/储蓄卡', '6222020000000009');
  await press('发送验证码');
  advanceTime(61_000);
  type('信用卡/储蓄卡', '6222020000000001');
  await screen.findByText('发送验证码');
  await press('发送验证码');
  expect(backend.requestsTo(CODE).map(({ body }) => body)).toEqual([
    expect.objectContaining({ accountNumber: '6222020000000009', bankId: '100', txSNBinding: '' }),
    expect.objectContaining({ accountNumber: '6222020000000001', bankId: '102', txSNBinding: 'TX1001' }),
  ]);

  type('请输入六位验证码', '123456');
  const respond = backend.holdResponse(PAY);
  fireEvent.press(screen.getByText('确认付款'));
  await wait(50);
  fireEvent.press(screen.getByText('确认付款'));
  respond();
  await screen.findByText('支付成功');
  await waitFor(() => expect(backend.requestsTo(PAY)).toHaveLength(1));
});

test('the result of a payment stays open when the buyer returns to the app', async () => {
  const { open, press, settled, backend } = await openTestApp({ as: '13800000001' });
  await open('GoldPay', { orderIds: [TEST_ORDERS.unpaid], bankId: '6222020000000001' });
  fireEvent.changeText(screen.getByPlaceholderText('请输入身份证号码'), '370202199001011234');
  await press('发送验证码');
  fireEvent.changeText(screen.getByPlaceholderText('请输入六位验证码'), '123456');
  await press('确认付款');
  await screen.findByText('支付成功');
  act(() => simulateDevice.setAppState('active'));
  const check = `GET /api/quorvel/order/${TEST_ORDERS.unpaid}/detail`;
  await waitFor(() => expect(backend.requestsTo(check)).toHaveLength(2));
  await settled();
  expect(screen.getByText('支付成功')).toBeOnTheScreen();
});

test('after the data of a saved card failed to load, a retry fills it in', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('GET /api/quorvel/order/pay/cpcn/binding 500');
  await open('GoldPay', { orderIds: [TEST_ORDERS.unpaid], bankId: '6222020000000001' });
  backend.state.faults.length = 0;
  await press('加载失败，点击重试');
  expect(screen.getByText('中国工商银行')).toBeOnTheScreen();
});

test.each([
  ['GoldUnion', { orderIds: [TEST_ORDERS.paid] }],
  ['GoldPay', { orderIds: [TEST_ORDERS.paid], bankId: '6222020000000001' }],
  ['PreSaleFinalPay', { orderId: TEST_ORDERS.finalPaid, fee: 100, quorvelSubmittedSkus: [] }],
] as const)("%s doesn't offer to pay an order that was paid on another device", async (route, params) => {
  const { open } = await openTestApp({ as: '13800000001' });
  await open(route, params as never);
  expect(await screen.findByText('订单已支付')).toBeOnTheScreen();
});

test('asks the buyer whether the payment succeeded if its response was lost', async () => {
  const { open, store, backend } = await openTestApp({ as: '13800000001' });
  const orderIds = [TEST_ORDERS.unpaid];
  await open('GoldPay', { orderIds, bankId: '6222020000000001' });
  backend.addFault(`${PAY} <html>502</html>`);
  const payload = { orderIds, smsValidationCode: '123456' };
  await act(() => store.dispatch({ type: 'pay/payGoldunion', payload }));
  await screen.findByText('是否支付成功');
});
