/**
 * `sessionStorage` that never throws. If the browser blocks it, nothing is stored and everything reads as undefined.
 */
export const safeSessionStorage = {
  read<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(sessionStorage.getItem(key) ?? '');
    } catch {
      return undefined;
    }
  },
  write(key: string, value: unknown) {
    try {
      sessionStorage.setItem(key, JSON.stringify(value));
    } catch (failure) {
      console.error('sessionStorage is blocked or full', failure);
    }
  },
  remove(...keys: string[]) {
    try {
      for (const key of keys) sessionStorage.removeItem(key);
    } catch {
      // The browser blocks the storage, so there is nothing to remove.
    }
  },
  /** The keys with this prefix in alphabetical order. If a counter follows the prefix, the oldest is first. */
  keys(prefix: string): string[] {
    try {
      return Object.keys(sessionStorage)
        .filter((key) => key.startsWith(prefix))
        .sort();
    } catch {
      return [];
    }
  },
};
