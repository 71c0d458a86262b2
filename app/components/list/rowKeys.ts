type KeyOf<Row> = (row: Row, index: number) => string | number;

const ownKey = (row: unknown, index: number) => (row as { id?: string | number } | null)?.id ?? index;

/** A row that has lost what it is known by goes by its place. */
function keyAt<Row>(row: Row, index: number, keyOf: KeyOf<Row>) {
  try {
    return keyOf(row, index);
  } catch {
    return index;
  }
}

/** One key for each row. A row that moved between two pages stands in both: its second key differs. */
export function rowKeys<Row>(rows: readonly Row[], keyOf: KeyOf<Row> = ownKey): string[] {
  const uses = new Map<string, number>();
  return rows.map((row, index) => {
    const key = String(keyAt(row, index, keyOf));
    const earlier = uses.get(key) ?? 0;
    uses.set(key, earlier + 1);
    return earlier ? `${key}#${earlier}` : key;
  });
}
