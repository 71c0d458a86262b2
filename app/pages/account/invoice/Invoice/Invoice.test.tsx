import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { eventBus } from 'app/core/eventBus';
import { openTestApp } from 'app/testing/testApp';

const shopper = { as: '13800000001' };

/** Opens the checkout. `getSelectedTitles` returns the invoice title that is selected for each shop of the order. */
async function openOrder() {
  const app = await openTestApp(shopper);
  await app.open('PreOrder', { skuIdAndQuantity: [{ skuId: 1010201, quantity: 1 }] });
  const { store } = app;
  const getSelectedTitles = () =>
    store.getState().preorder.richSkusByShops.map(({ invoice }) => invoice?.title);
  const waitForCheckout = () => waitFor(() => expect(store.getState().router.currentRoute).toBe('PreOrder'));
  return { ...app, getSelectedTitles, waitForCheckout };
}

test('an invoice title stays in the list if deleting it fails, and a new default title moves to the top', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, press, backend, settled } = await openTestApp(shopper);
  await open('Invoice');
  await screen.findByText('林小满');
  backend.addFault('DELETE /api/buyer/invoice/* 500');
  fireEvent.press(screen.getAllByText('删除')[0]);
  await press('确定');
  await press('取消');
  expect(screen.getByText('青岛海风餐饮管理有限公司')).toBeTruthy();

  backend.state.faults.length = 0;
  fireEvent.press(screen.getAllByText('删除')[1]);
  await press('确定');
  await waitFor(() => expect(screen.queryByText('青岛远山贸易有限公司')).toBeNull());

  await press('设为默认');
  await settled();
  expect(backend.state.invoiceTitles.filter(({ isDefault }) => isDefault).map(({ id }) => id)).toEqual([603]);
  expect(screen.getAllByText(/^青岛海风|林小满/).map(({ props }) => props.children)).toEqual([
    '青岛海风餐饮管理有限公司',
    '林小满',
  ]);
});

test('a new default title moves to the top even if the titles fail to reload', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, backend, settled } = await openTestApp(shopper);
  await open('Invoice');
  backend.addFault('GET /api/buyer/invoice/list 500');
  fireEvent.press((await screen.findAllByText('设为默认'))[0]);
  await settled();
  const [first] = screen.getAllByText(/公司$|林小满/);
  expect(first.props.children).toBe('青岛海风餐饮管理有限公司');
});

test('a title created during checkout is selected for the order until it is deleted', async () => {
  const { press, back, backend, getSelectedTitles, waitForCheckout } = await openOrder();
  await press('开具发票');
  await press('新增开票信息');
  fireEvent.changeText(screen.getByPlaceholderText('请输入抬头'), '林建国');
  await press('提交');
  await waitForCheckout();
  expect(getSelectedTitles()).toEqual(['林建国']);

  await press('开具发票');
  await press('管理');
  backend.addFault('DELETE /api/buyer/invoice/* lost');
  fireEvent.press(screen.getAllByText('删除')[0]);
  await press('确定');
  await back();
  expect(getSelectedTitles()).toEqual([undefined]);
});

test("a user's first invoice title is selected for the order", async () => {
  const { press, backend, getSelectedTitles, waitForCheckout } = await openOrder();
  backend.state.invoiceTitles.length = 0;
  await press('开具发票');
  await press('新建开票信息');
  fireEvent.changeText(screen.getByPlaceholderText('请输入抬头'), '林建国');
  await press('提交');
  await waitForCheckout();
  expect(getSelectedTitles()).toEqual(['林建国']);
});

test('a new title is selected for the order even if the titles fail to reload', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { press, backend, getSelectedTitles, waitForCheckout } = await openOrder();
  await press('开具发票');
  await press('新增开票信息');
  fireEvent.changeText(screen.getByPlaceholderText('请输入抬头'), '林建国');
  backend.addFault('GET /api/buyer/invoice/list 504');
  await press('提交');
  await waitForCheckout();
  expect(getSelectedTitles()).toEqual(['林建国']);
});

test("a newly added title doesn't close the form for another new title", async () => {
  const { press, store } = await openOrder();
  await press('开具发票');
  await press('新增开票信息');
  act(() => eventBus.trigger('INVOICE_ADDED_BACK', 602));
  expect(store.getState().router.currentRoute).toBe('NewInvoice');
});
