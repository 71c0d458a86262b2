import AsyncStorage from '@react-native-async-storage/async-storage';
import { getItemAsync } from 'expo-secure-store';
import { clearStore, getParsedStore, getStore, setStore } from './deviceStore';

jest.mock('expo-secure-store');

test('a value comes back as it was stored, and a missing one as the empty text', async () => {
  await setStore('appVersions', { '5.3': 2 });
  expect(await getStore('appVersions')).toEqual({ '5.3': 2 });
  await clearStore('appVersions');
  expect(await getStore('appVersions')).toBe('');
  expect(await getStore('offlineCart')).toBe('');
});

test('a text that is JSON can be read as what it says', async () => {
  await setStore('useNetworkAgree', 'true');
  expect([await getStore('useNetworkAgree'), await getParsedStore('useNetworkAgree')]).toEqual([
    'true',
    true,
  ]);
  await setStore('useNetworkAgree', 'yes');
  expect(await getParsedStore('useNetworkAgree')).toBe('yes');
});

test('a record in place of a text counts as no value', async () => {
  await AsyncStorage.setItem('shopIdToken', '{"value":null}');
  expect(await getStore('shopIdToken')).toBe('');
});

test('a value written while the device still reads the old one stays', async () => {
  let answer = (_: [string, string][]) => {};
  jest.spyOn(AsyncStorage, 'multiGet').mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const reading = getStore('shareId');
  await setStore('shareId', 'new');
  answer([['shareId', '"old"']]);
  expect(await reading).toBe('new');
  expect(await getStore('shareId')).toBe('new');
});

test('a device that cannot read gives no value, and no failure', async () => {
  jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('disk'));
  expect(await getStore('regionId')).toBe('');
});

test('keys that are out of reach for a moment log nobody out', async () => {
  jest.mocked(getItemAsync).mockRejectedValueOnce(new Error('KeyStore')).mockResolvedValueOnce('"token"');
  expect(await getStore('accessToken')).toBe('token');
});
