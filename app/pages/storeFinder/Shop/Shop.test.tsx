import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test.each([
  ['a customer of the shop', '13800000017', '/api/search/o2o'],
  ['another user', '13800000001', '/api/search'],
])("for %s, the search for a shop's products contains its ID only once", async (_, as, path) => {
  const { open, backend } = await openTestApp({ as });
  await open('Shop', { shopId: 57, currentTab: 1 });
  await screen.findAllByText(/^曜岑/);
  expect(backend.requestsTo(`GET ${path}`).map(({ query }) => query)).toEqual([
    expect.objectContaining({ shopId: '57' }),
  ]);
});
