interface SavedRecord {
  isDefault: boolean;
  updatedAt: number;
}

/** Sorts saved records, such as addresses: the default one first, then the others by their last change. */
export function sortDefaultFirst<Row extends SavedRecord>(rows: readonly Row[]): Row[] {
  const newestFirst = [...rows].sort((one, other) => other.updatedAt - one.updatedAt);
  const first = newestFirst.find(({ isDefault }) => isDefault);
  return first ? [first, ...newestFirst.filter((row) => row !== first)] : newestFirst;
}
