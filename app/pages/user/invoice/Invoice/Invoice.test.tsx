import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const shopper = { as: '13800000001' };

test('a deleted title is gone, a new default leads, and a failure leaves all as it was', async () => {
  const { open, press, mall, settled } = await openTestApp(shopper);
  await open('Invoice');
  await screen.findByText('林小满');
  mall.addFault('DELETE /api/buyer/invoice/* 500');
  fireEvent.press(screen.getAllByText('删除')[0]);
  await press('确定');
  expect(screen.getByText('青岛海风餐饮管理有限公司')).toBeTruthy();

  mall.state.faults.length = 0;
  fireEvent.press(screen.getAllByText('删除')[1]);
  await press('确定');
  await waitFor(() => expect(screen.queryByText('青岛远山贸易有限公司')).toBeNull());

  await press('设为默认');
  await settled();
  expect(mall.state.invoiceTitles.filter(({ isDefault }) => isDefault).map(({ id }) => id)).toEqual([603]);
  expect(screen.getAllByText(/^青岛海风|林小满/).map(({ props }) => props.children)).toEqual([
    '青岛海风餐饮管理有限公司',
    '林小满',
  ]);
});
