/** What a window of the browser remembers until it is closed. Where a browser refuses that, it knows nothing. */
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
      console.error('The browser keeps nothing', failure);
    }
  },
  remove(...keys: string[]) {
    try {
      for (const key of keys) sessionStorage.removeItem(key);
    } catch {
      // Then there is nothing to remove.
    }
  },
  /** Those that begin so, the oldest first where they count up. */
  keys(beginning: string): string[] {
    try {
      return Object.keys(sessionStorage)
        .filter((key) => key.startsWith(beginning))
        .sort();
    } catch {
      return [];
    }
  },
};
