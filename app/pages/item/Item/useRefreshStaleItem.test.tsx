import { act, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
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

test('nothing lies over the item while it is renewed', async () => {
  const { open, passTime, mall } = await openTestApp();
  await open('Item', { itemId: 10102 });
  const views = () => mall.asked('GET /api/quorvel/item/10102/for-view').length;
  const before = views();
  const answer = mall.hold('GET /api/quorvel/item/*/for-view');
  passTime(DAY);
  phoneTells.appState('active');
  await waitFor(() => expect(views()).toBe(before + 1));
  await act(() => wait(400));
  expect(screen.queryByText('加载中...')).toBeNull();
  answer();
});

test('whoever comes back the next day with another region has the item asked for once', async () => {
  const { open, back, passTime, store, mall } = await openTestApp();
  await open('Item', { itemId: 10103 });
  await open('Item', { itemId: 10102 });
  await act(() => store.dispatch({ type: 'shop/setRegionId', payload: { regionId: 540102 } }));
  const views = () => mall.asked('GET /api/quorvel/item/10103/for-view').length;
  const before = views();
  passTime(DAY);
  await back();
  expect(views()).toBe(before + 1);
});
