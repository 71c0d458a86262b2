/** Remembers a value by key, for the keys that were set last. */
export function createRecentValues<Value>(limit: number) {
  const values = new Map<string, Value>();
  return {
    get: (key: string) => values.get(key),
    set(key: string, value: Value) {
      values.delete(key);
      values.set(key, value);
      const [oldest] = values.keys();
      if (values.size > limit) values.delete(oldest);
    },
  };
}
