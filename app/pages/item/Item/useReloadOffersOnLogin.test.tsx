import { act, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test("hides an employee's commission as soon as the session has expired", async () => {
  const app = await openTestApp({ as: '13800000002' });
  await app.open('Item', { itemId: 10102 });
  expect(screen.getByText(/参考佣金/)).toBeOnTheScreen();
  app.backend.addFault('GET /api/quorvel/item/10102/full-promotion 1500ms');
  app.backend.state.sessions.clear();
  await act(() => app.store.dispatch({ type: 'user/isLogin' }));
  expect(screen.queryByText(/参考佣金/)).toBeNull();
});

test('reloads the price of an open item when a login switches to a partner shop', async () => {
  const app = await openTestApp();
  await app.open('Item', { itemId: 10102 });
  const user = { loginBy: '13800000005', password: 'Aa123456', isCompany: false };
  await act(() => app.store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }));
  await app.settled();
  expect(app.backend.requestsTo('GET /api/quorvel/item/10102/for-view/o2o')).toHaveLength(1);
  expect(app.backend.requestsTo('GET /api/quorvel/carts/count/o2o')).toHaveLength(1);
});
