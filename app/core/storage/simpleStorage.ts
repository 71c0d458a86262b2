import AsyncStorage from '@react-native-async-storage/async-storage';
import { nativePhone } from 'app/core/device/nativePhone';
import { createMemoryStorage, type TextStorage } from './memoryStorage';

/** A storage that can't be opened would end the app: without one it starts as if nothing had been kept. */
const storage = nativePhone
  .canOpenStorage()
  .then((canOpen): TextStorage => (canOpen ? AsyncStorage : createMemoryStorage()));

export const simpleStorage: TextStorage = {
  getItem: async (key) => (await storage).getItem(key),
  setItem: async (key, text) => (await storage).setItem(key, text),
  removeItem: async (key) => (await storage).removeItem(key),
  getAllKeys: async () => (await storage).getAllKeys(),
};
