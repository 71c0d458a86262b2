import AsyncStorage from '@react-native-async-storage/async-storage';
import { getItemAsync } from 'expo-secure-store';
import { clearStore, getParsedStore, getStore, setStore } from './deviceStore';

jest.mock('expo-secure-store');

test('getStore returns the stored value, or an empty string if there is none', async () => {
  await setStore('appVersions', { '5.3': 2 });
  expect(await getStore('appVersions')).toEqual({ '5.3': 2 });
  await clearStore('appVersions');
  expect(await getStore('appVersions')).toBe('');
  expect(await getStore('offlineCart')).toBe('');
});

test('getParsedStore parses a stored string if it contains JSON', async () => {
  await setStore('useNetworkAgree', 'true');
  expect([await getStore('useNetworkAgree'), await getParsedStore('useNetworkAgree')]).toEqual([
    'true',
    true,
  ]);
  await setStore('useNetworkAgree', 'yes');
  expect(await getParsedStore('useNetworkAgree')).toBe('yes');
});

test('getStore ignores an object that is stored where a string is expected', async () => {
  await AsyncStorage.setItem('shopIdToken', '{"value":null}');
  expect(await getStore('shopIdToken')).toBe('');
});

test("getStore doesn't overwrite a value that is written while it reads the old one", async () => {
  let respond = (_: [string, string][]) => {};
  jest.spyOn(AsyncStorage, 'multiGet').mockReturnValueOnce(
    new Promise((resolve) => {
      respond = resolve;
    }),
  );
  const reading = getStore('shareId');
  await setStore('shareId', 'new');
  respond([['shareId', '"old"']]);
  expect(await reading).toBe('new');
  expect(await getStore('shareId')).toBe('new');
});

test('getStore returns an empty string if the device fails to read', async () => {
  jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('disk'));
  expect(await getStore('regionId')).toBe('');
});

test('getStore reads the access token again if the keystore fails', async () => {
  jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('KeyStore')).mockResolvedValueOnce('"token"');
  expect(await getStore('accessToken')).toBe('token');
});
