import AsyncStorage from '@react-native-async-storage/async-storage';
import { designStorage } from './designStorage';

/** Returns a page of this size. It consists of characters that take three bytes each. */
const createPage = (bytes: number) => ({ id: 1, name: '', data: '页'.repeat(bytes / 3) });
const MEGABYTE = 1_000_000;

test('deletes pages that an earlier app version has stored, and nothing else', async () => {
  await AsyncStorage.setItem('/left', 'x');
  await AsyncStorage.setItem('payments', '[]');
  await designStorage.setItem('/seen', createPage(3));
  expect((await AsyncStorage.getAllKeys()).toSorted()).toEqual(['/seen', 'designPages', 'payments']);
  await AsyncStorage.removeItem('payments');
  await designStorage.removeItem('/seen');
});

test('deletes the least recently opened pages when the storage is full, but never the home page', async () => {
  for (const key of ['/homeIndex', '/old', '/opened'])
    await designStorage.setItem(key, createPage(0.6 * MEGABYTE));
  await designStorage.getItem('/old');
  await designStorage.setItem('/new', createPage(0.6 * MEGABYTE));
  const remainingKeys = ['/homeIndex', '/old', '/new', 'designPages'];
  expect((await AsyncStorage.getAllKeys()).toSorted()).toEqual(remainingKeys.toSorted());
  // A new version replaces the previous one. If both counted toward the limit, another page would be deleted.
  await designStorage.setItem('/new', createPage(0.75 * MEGABYTE));
  expect(await AsyncStorage.getAllKeys()).toHaveLength(remainingKeys.length);
  await designStorage.setItem('/large', createPage(1.2 * MEGABYTE));
  expect((await AsyncStorage.getAllKeys()).toSorted()).toEqual(['/homeIndex', '/large', 'designPages']);
});

test('two simultaneous requests for a page read it from the device only once', async () => {
  await AsyncStorage.setItem('/shared', JSON.stringify(createPage(3)));
  const read = jest.spyOn(AsyncStorage, 'multiGet');
  await Promise.all([designStorage.getItem('/shared'), designStorage.getItem('/shared')]);
  expect(read.mock.calls.filter(([keys]) => keys.includes('/shared'))).toHaveLength(1);
});
