import { screen } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';

const DAY = 86_400_000;

test('whoever comes back to an item the next day reads its price of today', async () => {
  const { open, passTime, mall } = await openTestApp();
  await open('Item', { itemId: 10102 });
  for (const sku of mall.state.catalogue.get(10102)?.skus ?? []) sku.price = 123_400;
  passTime(DAY);
  phoneTells.appState('active');
  await screen.findByText(/1234/);
});
