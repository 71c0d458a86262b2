import { act, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('what an employee earns is gone with the login, before the new offers are there', async () => {
  const app = await openTestApp({ as: '13800000002' });
  await app.open('Item', { itemId: 10102 });
  expect(screen.getByText(/参考佣金/)).toBeOnTheScreen();
  app.mall.addFault('GET /api/quorvel/item/10102/full-promotion 1500ms');
  app.mall.state.sessions.clear();
  await act(() => app.store.dispatch({ type: 'user/isLogin' }));
  expect(screen.queryByText(/参考佣金/)).toBeNull();
});
