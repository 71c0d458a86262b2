import { settings } from 'app/core/settings';
import { openTestApp } from 'app/testing/testApp';

const CALL = 'GET /api/quorvel/address/cis/getNearShop';
const [previous] = settings.formerPhotoHosts;

test.each([
  [`http://${previous}/door/1.jpg`, `${process.env.EXPO_PUBLIC_MALL}/cis/door/1.jpg`],
  [`https://${previous}/door/1.jpg`, `https://${previous}/door/1.jpg`],
  ['http://other.example/1.jpg', 'http://other.example/1.jpg'],
])('the photo %s is asked for at %s', async (doorPhoto, shown) => {
  const { store, backend } = await openTestApp();
  backend.addFault(`${CALL} ${JSON.stringify([{ outerId: 'A1', cityName: '青岛市', doorPhoto }])}`);
  await store.dispatch({ type: 'specialityStores/getNearestStores', payload: { cityId: 370200 } });
  expect(store.getState().specialityStores.nearestStore?.doorPhoto).toBe(shown);
});

test('stores are shown though nobody knows the name of their city', async () => {
  const { store, backend } = await openTestApp();
  backend.addFault(`${CALL} [{"outerId":"A1"}]`);
  backend.addFault('GET /api/quorvel/address/checked/region/370200 500');
  await store.dispatch({ type: 'specialityStores/getNearbyStores', payload: { cityId: 370200 } });
  expect(store.getState().specialityStores.stores).toHaveLength(1);
});
