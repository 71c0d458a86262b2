import { wait } from 'app/core/wait';
import * as SecureStore from 'expo-secure-store';

const RETRY_DELAY_MS = 500;

export const secureStorage = {
  /** Retries once, because Android's keystore may fail for a moment, which must not log the user out. */
  getItem: (key: string) =>
    SecureStore.getItemAsync(key).catch(() => wait(RETRY_DELAY_MS).then(() => SecureStore.getItemAsync(key))),
  setItem: (key: string, text: string) => SecureStore.setItemAsync(key, text),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
};
