/** Creates a cache that keeps only the last `limit` values that were set. */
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
