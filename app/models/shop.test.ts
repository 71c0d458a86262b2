import { openTestApp } from 'app/testing/testApp';

test('a region that is found out late leaves the one chosen meanwhile, also the same as before', async () => {
  const { store, backend } = await openTestApp();
  const { regionId } = store.getState().shop;
  backend.addFault('GET /api/quorvel/address/checked/region/* 100ms');
  const search = store.dispatch({ type: 'shop/initialAddress', payload: { regionId: 110105 } });
  void store.dispatch({ type: 'shop/setRegionId', payload: { regionId } });
  await search;
  expect(store.getState().shop.regionId).toBe(regionId);
});
