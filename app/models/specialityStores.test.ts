import { settings } from 'app/core/settings';
import { openTestApp } from 'app/testing/testApp';

const CALL = 'GET /api/quorvel/address/cis/getNearShop';
const [oldHost] = settings.formerPhotoHosts;

test.each([
  [`http://${oldHost}/door/1.jpg`, `${process.env.EXPO_PUBLIC_BACKEND_URL}/cis/door/1.jpg`],
  [`https://${oldHost}/door/1.jpg`, `https://${oldHost}/door/1.jpg`],
  ['http://other.example/1.jpg', 'http://other.example/1.jpg'],
])('loads the photo %s from %s', async (doorPhoto, expected) => {
  const { store, backend } = await openTestApp();
  backend.addFault(`${CALL} ${JSON.stringify([{ outerId: 'A1', cityName: '青岛市', doorPhoto }])}`);
  await store.dispatch({ type: 'specialityStores/getNearestStores', payload: { cityId: 370200 } });
  expect(store.getState().specialityStores.nearestStore?.doorPhoto).toBe(expected);
});

test("shows stores even if the name of their city can't be loaded", async () => {
  const { store, backend } = await openTestApp();
  backend.addFault(`${CALL} [{"outerId":"A1"}]`);
  backend.addFault('GET /api/quorvel/address/checked/region/370200 500');
  await store.dispatch({ type: 'specialityStores/getNearbyStores', payload: { cityId: 370200 } });
  expect(store.getState().specialityStores.stores).toHaveLength(1);
});
