import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test.each([
  ['a customer of the shop', '13800000017', '/api/search/o2o'],
  ['anybody else', '13800000001', '/api/search'],
])('all goods of a shop are asked for under one shop by %s', async (_, as, path) => {
  const { open, backend } = await openTestApp({ as });
  await open('Shop', { shopId: 57, currentTab: 1 });
  await screen.findAllByText(/^曜岑/);
  expect(backend.requestsTo(`GET ${path}`).map(({ query }) => query)).toEqual([
    expect.objectContaining({ shopId: '57' }),
  ]);
});
