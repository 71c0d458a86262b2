import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { eventBus } from 'app/core/eventBus';
import { getStore, setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';

const shopper = { as: '13800000001' };
const HOUR_MS = 3_600_000;
/** How long a screen ignores taps after it has opened. */
const IGNORED_TAPS_MS = 400;

/** The checkboxes of all addresses from top to bottom, such as "[ ] [x]". */
const getCheckboxes = () =>
  screen
    .getAllByRole('checkbox')
    .map((box) => (box.props.accessibilityState.checked ? '[x]' : '[ ]'))
    .join(' ');

test("an order's address book preselects the order's address, and closes when the user selects another one", async () => {
  const { open, press, store } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 501 });
  await screen.findByText('林建国');
  expect(getCheckboxes()).toBe('[ ] [x]');
  await press('林建国');
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});

test('a newly added address is selected for the order, but an unknown ID is ignored', async () => {
  const { open, store } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 501 });
  await screen.findByText('林建国');
  await act(() => wait(200));
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', 999));
  expect(store.getState().router.currentRoute).toBe('Address');
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', 502));
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});

test("a newly added address doesn't close the form for another new address", async () => {
  const { open, press, store } = await openTestApp(shopper);
  await open('Address', { forSelect: 'PreOrder', addressId: 501 });
  await press('＋ 新建地址');
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', 502));
  expect(store.getState().router.currentRoute).toBe('AddAddress');
});

test("a new address is selected for a partner shop's order even if the address book failed to load", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, store, backend } = await openTestApp({ as: '13800000017' });
  backend.addFault('GET /api/buyer/receiver-infos 504');
  await open('Address', { forSelect: 'PreOrder' });
  const [address] = backend.state.addresses;
  store.dispatch({ type: 'user/success', payload: { addressList: [address] } });
  act(() => eventBus.trigger('ADDRESS_ADDED_BACK', address.id));
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});

test('the order is notified if its address was deleted', async () => {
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
  ['edited, even if the response is lost', 'PUT /api/buyer/receiver-infos/* lost'],
])('an order is priced again after its address was %s', async (_, fault) => {
  const { open, press, backend } = await openTestApp(shopper);
  if (fault) backend.addFault(fault);
  await open('PreOrder', { skuIdAndQuantity: [{ skuId: 1010201, quantity: 1 }], receiverInfoId: 502 });
  fireEvent.press(await screen.findByText(/^收件人/));
  await screen.findByText('林建国');
  const requestsBefore = backend.requestsTo('GET /api/quorvel/order/preview').length;
  await press('管理');
  fireEvent.press(screen.getAllByText('编辑')[0]);
  fireEvent.changeText(await screen.findByPlaceholderText('请输入详细地址'), '新家 8 号');
  await press('保存地址');
  await waitFor(() => expect(screen.queryByText('保存地址')).toBeNull());
  await press('返回');
  await screen.findByText(/地址：.*新家 8 号/);
  const previews = backend.requestsTo('GET /api/quorvel/order/preview').slice(requestsBefore);
  expect(previews).toMatchObject([{ query: { receiverInfoId: '502' } }]);
});

test('setting the default address shows no error if the response is lost but the server has saved it', async () => {
  const { open, press, backend } = await openTestApp(shopper);
  await open('Address');
  backend.addFault('PUT /api/buyer/receiver-infos/*/set-default lost');
  fireEvent.press(screen.getAllByLabelText('设为默认地址')[1]);
  await waitFor(() => expect(backend.state.addresses.find(({ id }) => id === 501)?.isDefault).toBe(true));
  await press('返回');
  expect(screen.queryByText(/当前网络异常/)).toBeNull();
});

test('an address that is edited right after it became the default stays the default', async () => {
  const { open, backend } = await openTestApp(shopper);
  await open('Address');
  const respondToWrite = backend.holdResponse('PUT /api/buyer/receiver-infos/*/set-default');
  const respondToRead = backend.holdResponse('GET /api/buyer/receiver-infos');
  fireEvent.press(screen.getAllByLabelText('设为默认地址')[1]);
  await act(() => wait(IGNORED_TAPS_MS));
  fireEvent.press(screen.getAllByText('编辑')[1]);
  respondToWrite();
  await act(() => wait(IGNORED_TAPS_MS));
  fireEvent.press(screen.getAllByText('编辑')[0]);
  fireEvent.press(await screen.findByText('保存地址'));
  respondToRead();
  await waitFor(() => expect(screen.queryByText('保存地址')).toBeNull());
  expect(backend.state.addresses.find(({ id }) => id === 501)?.isDefault).toBe(true);
});

test('if the user deletes the selected address during an exchange, the new default address is selected', async () => {
  const { open, press, backend } = await openTestApp(shopper);
  await open('Address', { forSelect: 'Exchange' });
  await screen.findByText('林建国');
  expect(getCheckboxes()).toBe('[x] [ ]');
  await press('管理');
  backend.state.addresses[0].isDefault = true;
  fireEvent.press(screen.getAllByText('删除')[0]);
  await press('确定');
  await waitFor(() => expect(screen.queryByText('林建国')).toBeNull());
  await press('完成');
  expect(getCheckboxes()).toBe('[x]');
});

test("a user who leaves during an exchange can't submit it again, but can exchange another item", async () => {
  const { navigation, settled, backend } = await openTestApp(shopper);
  const EXCHANGE = 'POST /api/quorvel/exchange/orders/integral/create';
  const respond = backend.holdResponse(EXCHANGE);
  const exchange = async (itemId: number) => {
    await navigation.navigate('Address', { forSelect: 'Exchange', skuId: itemId * 100 + 1 });
    await act(() => wait(IGNORED_TAPS_MS));
    fireEvent.press(await screen.findByText('确认兑换'));
  };
  await exchange(90301);
  await waitFor(() => expect(backend.requestsTo(EXCHANGE)).toHaveLength(1));
  act(() => navigation.goBack());
  await exchange(90301);
  await screen.findByText('刚才的兑换还在提交，请稍候');
  await exchange(90302);
  await waitFor(() => expect(backend.requestsTo(EXCHANGE)).toHaveLength(2));
  respond();
  await settled();
  expect(backend.requestsTo(EXCHANGE)).toHaveLength(2);
});

test("an exchange with an unknown outcome must be checked before it is repeated, unless it is a day old or another user's", async () => {
  const { open, press, backend } = await openTestApp(shopper);
  const countExchanges = () => backend.requestsTo('POST /api/quorvel/exchange/orders/integral/create').length;
  const exchange = async (skuId: number) => {
    await open('Address', { forSelect: 'Exchange', skuId });
    await press('确认兑换');
  };
  const anotherUsers = { '1002 兑换 9030201': Date.now() };
  const dayOld = { '1001 兑换 9030201': Date.now() - 25 * HOUR_MS };
  await setStore('unsettled', { '1001 兑换 9030101': Date.now(), ...dayOld, ...anotherUsers });
  await open('Address', { forSelect: 'Exchange', skuId: 9030101 });
  await press('去查看');
  await exchange(9030101);
  expect(countExchanges()).toBe(1);
  await exchange(9030201);
  expect(countExchanges()).toBe(2);
  expect(await getStore('unsettled')).toEqual(anotherUsers);
});
