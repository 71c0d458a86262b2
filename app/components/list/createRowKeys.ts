type KeyExtractor<Row> = (row: Row, index: number) => string | number;

const getDefaultKey = (row: unknown, index: number) => (row as { id?: string | number } | null)?.id ?? index;

/** Returns the row's key, or its index if `keyExtractor` throws because a field is missing. */
function getKey<Row>(row: Row, index: number, keyExtractor: KeyExtractor<Row>) {
  try {
    return keyExtractor(row, index);
  } catch {
    return index;
  }
}

/**
 * Returns a unique React key for each row. If a row is on two pages, because it has moved, the second key gets a
 * suffix.
 */
export function createRowKeys<Row>(
  rows: readonly Row[],
  keyExtractor: KeyExtractor<Row> = getDefaultKey,
): string[] {
  const uses = new Map<string, number>();
  return rows.map((row, index) => {
    const key = String(getKey(row, index, keyExtractor));
    const useCount = uses.get(key) ?? 0;
    uses.set(key, useCount + 1);
    return useCount ? `${key}#${useCount}` : key;
  });
}
