import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { eventBus } from 'app/core/eventBus';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';

const shopper = { as: '13800000001' };
const HOUR = 3_600_000;
/** A screen that has just opened takes no tap. */
const TAP_REST_MS = 400;

/** The tick of each address, in their order. */
const ticks = () =>
  screen
    .getAllByRole('checkbox')
    .map((box) => (box.props.accessibilityState.checked ? '[x]' : '[ ]'))
    .join(' ');

test('an order starts with its own address ticked and takes another at a tap', async () => {
  const { open, press, store } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 501 });
  await screen.findByText('林建国');
  expect(ticks()).toBe('[ ] [x]');
  await press('林建国');
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});

test('a new address goes to the order that it was made for', async () => {
  const { open, store } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 501 });
  await screen.findByText('林建国');
  await act(() => wait(200));
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', 999));
  expect(store.getState().router.currentRoute).toBe('Address');
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', 502));
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});

test('a new address does not close the form in which another one is being made', async () => {
  const { open, press, store } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 501 });
  await press('＋ 新建地址');
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', 502));
  expect(store.getState().router.currentRoute).toBe('AddAddress');
});

test("a new address goes to a partner shop's order even if the address book failed to load", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, store, backend } = await openTestApp({ as: '13800000017' });
  backend.addFault('GET /api/buyer/receiver-infos 504');
  await open('Address', { forSelect: 'PreOrder' });
  const [address] = backend.state.addresses;
  store.dispatch({ type: 'user/success', payload: { addressList: [address] } });
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', address.id));
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});

test('an order hears that its address is gone', async () => {
  const callBack = jest.fn();
  const { open, press } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 502, callBack });
  await press('管理');
  fireEvent.press(screen.getAllByText('删除')[0]);
  await press('确定');
  await waitFor(() => expect(screen.queryByText('林建国')).toBeNull());
  await press('返回');
  expect(callBack).toHaveBeenCalledTimes(1);
});

test.each([
  ['edited', undefined],
  ['edited, also without an answer', 'PUT /api/buyer/receiver-infos/* lost'],
])('an order is priced again for its address once that was %s', async (_, fault) => {
  const { open, press, backend } = await openTestApp(shopper);
  if (fault) backend.addFault(fault);
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: 1010201, quantity: 1 }], receiverInfoId: 502 });
  fireEvent.press(await screen.findByText(/^收件人/));
  await screen.findByText('林建国');
  const asked = backend.requestsTo('GET /api/quorvel/order/preview').length;
  await press('管理');
  fireEvent.press(screen.getAllByText('编辑')[0]);
  fireEvent.changeText(await screen.findByPlaceholderText('请输入详细地址'), '新家 8 号');
  await press('保存地址');
  await waitFor(() => expect(screen.queryByText('保存地址')).toBeNull());
  await press('返回');
  await screen.findByText(/地址：.*新家 8 号/);
  const previews = backend.requestsTo('GET /api/quorvel/order/preview').slice(asked);
  expect(previews).toMatchObject([{ query: { receiverInfoId: '502' } }]);
});

test('an address that became the default one without an answer is no failure', async () => {
  const { open, press, backend } = await openTestApp(shopper);
  await open('Address');
  backend.addFault('PUT /api/buyer/receiver-infos/*/set-default lost');
  fireEvent.press(screen.getAllByLabelText('设为默认地址')[1]);
  await waitFor(() => expect(backend.state.addresses.find(({ id }) => id === 501)?.isDefault).toBe(true));
  await press('返回');
  expect(screen.queryByText(/当前网络异常/)).toBeNull();
});

test('an address that is edited right after it became the default one stays the default one', async () => {
  const { open, backend } = await openTestApp(shopper);
  await open('Address');
  const answerWrite = backend.holdResponse('PUT /api/buyer/receiver-infos/*/set-default');
  const answerRead = backend.holdResponse('GET /api/buyer/receiver-infos');
  fireEvent.press(screen.getAllByLabelText('设为默认地址')[1]);
  await act(() => wait(TAP_REST_MS));
  fireEvent.press(screen.getAllByText('编辑')[1]);
  answerWrite();
  await act(() => wait(TAP_REST_MS));
  fireEvent.press(screen.getAllByText('编辑')[0]);
  fireEvent.press(await screen.findByText('保存地址'));
  answerRead();
  await waitFor(() => expect(screen.queryByText('保存地址')).toBeNull());
  expect(backend.state.addresses.find(({ id }) => id === 501)?.isDefault).toBe(true);
});

test('an exchange never keeps a deleted address: the next default one takes its place', async () => {
  const { open, press, backend } = await openTestApp(shopper);
  await open('Address', { forSelect: 'Exchange' });
  await screen.findByText('林建国');
  expect(ticks()).toBe('[x] [ ]');
  await press('管理');
  backend.state.addresses[0].isDefault = true;
  fireEvent.press(screen.getAllByText('删除')[0]);
  await press('确定');
  await waitFor(() => expect(screen.queryByText('林建国')).toBeNull());
  await press('完成');
  expect(ticks()).toBe('[x]');
});

test('whoever leaves before the answer pays their points once, and can exchange something else', async () => {
  const { navigation, settled, backend } = await openTestApp(shopper);
  const EXCHANGE = 'POST /api/quorvel/exchange/orders/integral/create';
  const response = backend.holdResponse(EXCHANGE);
  const exchange = async (itemId: number) => {
    await navigation.navigate('Address', { forSelect: 'Exchange', skuId: itemId * 100 + 1 });
    await act(() => wait(TAP_REST_MS));
    fireEvent.press(await screen.findByText('确认兑换'));
  };
  await exchange(90301);
  await waitFor(() => expect(backend.requestsTo(EXCHANGE)).toHaveLength(1));
  act(() => navigation.goBack());
  await exchange(90301);
  await screen.findByText('刚才的兑换还在提交，请稍候');
  await exchange(90302);
  await waitFor(() => expect(backend.requestsTo(EXCHANGE)).toHaveLength(2));
  response();
  await settled();
  expect(backend.requestsTo(EXCHANGE)).toHaveLength(2);
});

test('what the app ended over is exchanged again by who has looked; the next day, and by others, at once', async () => {
  const { open, press, backend } = await openTestApp(shopper);
  const exchanged = () => backend.requestsTo('POST /api/quorvel/exchange/orders/integral/create').length;
  const exchange = async (skuId: number) => {
    await open('Address', { forSelect: 'Exchange', skuId });
    await press('确认兑换');
  };
  const others = { '1002 兑换 9030201': Date.now() };
  const yesterdays = { '1001 兑换 9030201': Date.now() - 25 * HOUR };
  await setStore('unsettled', { '1001 兑换 9030101': Date.now(), ...yesterdays, ...others });
  await open('Address', { forSelect: 'Exchange', skuId: 9030101 });
  await press('去查看');
  await exchange(9030101);
  expect(exchanged()).toBe(1);
  await exchange(9030201);
  expect(exchanged()).toBe(2);
  expect(await getStore('unsettled')).toEqual(others);
});
