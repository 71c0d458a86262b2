import { act, screen, waitFor } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';

const DAY = 86_400_000;

test('shows the current price when the user returns to an item the next day', async () => {
  const { open, advanceTime, backend } = await openTestApp();
  await open('Item', { itemId: 10102 });
  for (const sku of backend.state.catalog.get(10102)?.skus ?? []) sku.price = 123_400;
  advanceTime(DAY);
  simulateDevice.setAppState('active');
  await screen.findByText(/1234/);
});

test('shows no spinner while a stale item is refreshed', async () => {
  const { open, advanceTime, backend } = await openTestApp();
  await open('Item', { itemId: 10102 });
  const views = () => backend.requestsTo('GET /api/quorvel/item/10102/for-view').length;
  const previous = views();
  const respond = backend.holdResponse('GET /api/quorvel/item/*/for-view');
  advanceTime(DAY);
  simulateDevice.setAppState('active');
  await waitFor(() => expect(views()).toBe(previous + 1));
  await act(() => wait(400));
  expect(screen.queryByText('加载中...')).toBeNull();
  respond();
});

test('loads a stale item only once if the region has changed as well', async () => {
  const { open, back, advanceTime, store, backend } = await openTestApp();
  await open('Item', { itemId: 10103 });
  await open('Item', { itemId: 10102 });
  await act(() => store.dispatch({ type: 'shop/setRegionId', payload: { regionId: 540102 } }));
  const views = () => backend.requestsTo('GET /api/quorvel/item/10103/for-view').length;
  const previous = views();
  advanceTime(DAY);
  await back();
  expect(views()).toBe(previous + 1);
});
