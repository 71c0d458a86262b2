import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('going from item to cart many times keeps few screens mounted, and the user can go back through all of them', async () => {
  const { open, back, store } = await openTestApp();
  const rounds = 8;
  for (let round = 0; round < rounds; round += 1) {
    await open('Item', { itemId: round === 0 ? 10102 : 10103 });
    await open('ItemCart');
  }
  expect(store.getState().item.itemStack).toHaveLength(5);
  for (let step = 1; step < 2 * rounds; step += 1) await back();
  expect(store.getState().router.currentRoute).toBe('Item');
  expect(await screen.findByText(/558升法式多门/)).toBeOnTheScreen();
}, 60_000);
