import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

test("loads the bundle if the item screen isn't open, for example after a reload", async () => {
  const { open } = await openTestApp();
  await open('GroupBuy', { itemId: String(TEST_ITEMS.combination), quantity: '2' });
  await screen.findByText('搭配商品');
  expect(screen.getAllByText('x2').length).toBeGreaterThan(1);
});
