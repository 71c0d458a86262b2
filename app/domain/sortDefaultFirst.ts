interface SavedRecord {
  isDefault: boolean;
  updatedAt: number;
}

/** What people keep for their orders: the default one leads, the others follow by their last change. */
export function sortDefaultFirst<Row extends SavedRecord>(rows: readonly Row[]): Row[] {
  const newestFirst = [...rows].sort((one, other) => other.updatedAt - one.updatedAt);
  const first = newestFirst.find(({ isDefault }) => isDefault);
  return first ? [first, ...newestFirst.filter((row) => row !== first)] : newestFirst;
}
