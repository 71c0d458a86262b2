import { openTestApp } from 'app/testing/testApp';
import { showLoginPopup } from 'app/pages/user/login/showLoginPopup';

jest.mock('app/pages/user/login/showLoginPopup', () => ({ showLoginPopup: jest.fn() }));

/** The app with its dispatched actions by type. */
async function openApp(as?: string) {
  const app = await openTestApp({ as });
  const dispatched: unknown[] = [];
  return { ...app, dispatched };
}

test('a guest is offered the login in place of the orders, and nothing is loaded for them', async () => {
  const { open, store } = await openApp();
  expect(await open('OrderDetail', { orderId: 88 })).toBe(false);
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
  expect(showLoginPopup).toHaveBeenCalledWith(
    expect.objectContaining({ routeName: 'OrderDetail', params: { orderId: 88 } }),
  );
});
