type KeyExtractor<Row> = (row: Row, index: number) => string | number;

const getDefaultKey = (row: unknown, index: number) => (row as { id?: string | number } | null)?.id ?? index;

/** A row that has lost what it is known by goes by its place. */
function getKey<Row>(row: Row, index: number, keyExtractor: KeyExtractor<Row>) {
  try {
    return keyExtractor(row, index);
  } catch {
    return index;
  }
}

/** One key for each row. A row that moved between two pages stands in both: its second key differs. */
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
