import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { CASES } from 'backend/records/cases';

test('a combination is there without the item that led to it, as after a reload', async () => {
  const { open } = await openTestApp();
  await open('GroupBuy', { itemId: String(CASES.combination), quantity: '2' });
  await screen.findByText('搭配商品');
  expect(screen.getAllByText('x2').length).toBeGreaterThan(1);
});
