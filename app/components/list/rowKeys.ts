type KeyOf<Row> = (row: Row, index: number) => string | number;

const ownKey = (row: unknown, index: number) => (row as { id?: string | number } | null)?.id ?? index;

/** One key for each row. A row that moved between two pages stands in both: its second key differs. */
export function rowKeys<Row>(rows: readonly Row[], keyOf: KeyOf<Row> = ownKey): string[] {
  const uses = new Map<string, number>();
  return rows.map((row, index) => {
    const key = String(keyOf(row, index));
    const earlier = uses.get(key) ?? 0;
    uses.set(key, earlier + 1);
    return earlier ? `${key}#${earlier}` : key;
  });
}
