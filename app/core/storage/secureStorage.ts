import { wait } from 'app/core/wait';
import * as SecureStore from 'expo-secure-store';

const PAUSE_MS = 500;

export const secureStorage = {
  /** Android's keys may be out of reach for a moment: a login isn't given up for that. */
  getItem: (key: string) =>
    SecureStore.getItemAsync(key).catch(() => wait(PAUSE_MS).then(() => SecureStore.getItemAsync(key))),
  setItem: (key: string, text: string) => SecureStore.setItemAsync(key, text),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
};
