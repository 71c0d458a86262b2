import { screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import * as SecureStore from 'expo-secure-store';
import { getShopId } from './core/http/shopId';
import { getStore } from './core/storage/deviceStore';

jest.mock('expo-secure-store', () => ({
  getItemAsync: jest.fn(),
  setItemAsync: async () => {},
  deleteItemAsync: jest.fn(async () => {}),
}));
const { getItemAsync, deleteItemAsync } = jest.mocked(SecureStore);

/** Values that the app has stored for a user who was in a partner shop. */
const stored = { baseUser: { id: 1005 }, shopIdToken: '57' };

// Keep this test first: once the access token has been read, it stays cached.
test("restores the login as soon as the access token can be read, if that wasn't possible at startup", async () => {
  getItemAsync.mockRejectedValue(new Error('KeyStore'));
  const { store, press, backend } = await openTestApp({ stored });
  await waitFor(() => expect(store.getState().user.authStatus).toBe('guest'));
  expect(deleteItemAsync).not.toHaveBeenCalled();

  backend.state.sessions.set('former', { personId: 1005, accessToken: 'key' });
  getItemAsync.mockResolvedValue('"key"');
  await press('分类');
  await waitFor(() => expect(store.getState().user.userId).toBe(1005));
});

test('a user whose session expired while the app was closed starts as a guest, outside any partner shop', async () => {
  const { store } = await openTestApp({ stored });
  expect(store.getState()).toMatchObject({ user: { authStatus: 'guest' }, system: { shopIdToken: null } });
  expect([getShopId(), await getStore('shopIdToken'), await getStore('baseUser')]).toEqual([null, null, '']);
});

test("a guest starts on the home tab and can't open the orders", async () => {
  const { open } = await openTestApp();
  expect(screen.getByText('首页')).toBeOnTheScreen();
  expect(await open('OrderList')).toBe(false);
});

test('a logged-in user can open the orders', async () => {
  const { open } = await openTestApp({ as: '13800000001' });
  expect(await open('OrderList')).toBe(true);
});
