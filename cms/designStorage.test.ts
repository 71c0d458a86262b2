import AsyncStorage from '@react-native-async-storage/async-storage';
import { designStorage } from './designStorage';

/** A page of so many bytes: each of its signs takes three. */
const createPage = (bytes: number) => ({ id: 1, name: '', data: '页'.repeat(bytes / 3) });
const MEGABYTE = 1_000_000;

test('pages that an earlier version has left make room', async () => {
  await AsyncStorage.setItem('/left', 'x');
  await AsyncStorage.setItem('payments', '[]');
  await designStorage.setItem('/seen', createPage(3));
  expect((await AsyncStorage.getAllKeys()).toSorted()).toEqual(['/seen', 'designPages', 'payments']);
  await AsyncStorage.removeItem('payments');
  await designStorage.removeItem('/seen');
});

test('pages leave room for the rest, those that were not opened for longest first', async () => {
  for (const key of ['/homeIndex', '/old', '/opened'])
    await designStorage.setItem(key, createPage(0.6 * MEGABYTE));
  await designStorage.getItem('/old');
  await designStorage.setItem('/new', createPage(0.6 * MEGABYTE));
  const kept = ['/homeIndex', '/old', '/new', 'designPages'];
  expect((await AsyncStorage.getAllKeys()).toSorted()).toEqual(kept.toSorted());
  // A page that has grown takes its own place, and not a second one.
  await designStorage.setItem('/new', createPage(0.75 * MEGABYTE));
  expect(await AsyncStorage.getAllKeys()).toHaveLength(kept.length);
  await designStorage.setItem('/large', createPage(1.2 * MEGABYTE));
  expect((await AsyncStorage.getAllKeys()).toSorted()).toEqual(['/homeIndex', '/large', 'designPages']);
});

test('a page that two ask for at once is read once', async () => {
  await AsyncStorage.setItem('/shared', JSON.stringify(createPage(3)));
  const read = jest.spyOn(AsyncStorage, 'multiGet');
  await Promise.all([designStorage.getItem('/shared'), designStorage.getItem('/shared')]);
  expect(read.mock.calls.filter(([keys]) => keys.includes('/shared'))).toHaveLength(1);
});
