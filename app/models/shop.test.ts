import { openTestApp } from 'app/testing/testApp';

test("a slow address lookup doesn't overwrite the region that the user has selected in the meantime", async () => {
  const { store, backend } = await openTestApp();
  const { regionId } = store.getState().shop;
  backend.addFault('GET /api/quorvel/address/checked/region/* 100ms');
  const lookup = store.dispatch({ type: 'shop/initialAddress', payload: { regionId: 110105 } });
  void store.dispatch({ type: 'shop/setRegionId', payload: { regionId } });
  await lookup;
  expect(store.getState().shop.regionId).toBe(regionId);
});
