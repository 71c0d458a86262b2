import { act, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('ignores a late response for the previous region', async () => {
  const { open, store, settled, backend } = await openTestApp();
  await open('Item', { itemId: 10102 });
  const views = () => backend.requestsTo('GET /api/quorvel/item/10102/for-view');
  const previous = views().length;
  const deliverTo = (regionId: number) =>
    act(() => store.dispatch({ type: 'shop/setRegionId', payload: { regionId } }));
  backend.addFault('GET /api/quorvel/item/*/for-view 300ms');
  await deliverTo(540102);
  await waitFor(() => expect(views()).toHaveLength(previous + 1));
  backend.state.faults.length = 0;
  await deliverTo(370203);
  await waitFor(() => expect(views().every(({ status }) => status)).toBe(true));
  await settled();
  expect(store.getState().item.itemStack[0].regionId).toBe(370203);
  expect(screen.queryByText('该地区暂时无货，非常抱歉！')).toBeNull();
});

test("shows an error instead of the previous region's price if the new one fails to load", async () => {
  const { open, press, store, backend } = await openTestApp();
  await open('Item', { itemId: 10102 });
  backend.addFault('GET /api/quorvel/item/*/for-view 500');
  await act(() => store.dispatch({ type: 'shop/setRegionId', payload: { regionId: 540102 } }));
  await screen.findByText('重新加载');
  backend.state.faults.length = 0;
  await press('重新加载');
  await screen.findByText('该地区暂时无货，非常抱歉！');
});
