import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('a guest starts on the first tab and is not let into the orders', async () => {
  const { open } = await openTestApp();
  expect(screen.getByText('首页')).toBeOnTheScreen();
  expect(await open('OrderList')).toBe(false);
});

test('a shopper sees the orders', async () => {
  const { open } = await openTestApp({ as: '13800000001' });
  expect(await open('OrderList')).toBe(true);
});
