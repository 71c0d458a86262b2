type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/**
 * Returns `next`, but reuses every part of `previous` that is unchanged, so that memoized components don't re-render.
 */
export function withStructuralSharing<Value>(previous: unknown, next: Value): Value {
  if (previous === next) return next;
  if (Array.isArray(previous) && Array.isArray(next)) return shareItems(previous, next) as Value;
  if (isRecord(previous) && isRecord(next)) return shareFields(previous, next) as Value;
  return next;
}

function shareItems(previous: unknown[], next: unknown[]): unknown[] {
  const parts = next.map((part, index) => withStructuralSharing(previous[index], part));
  const isSame = parts.length === previous.length && parts.every((part, index) => part === previous[index]);
  return isSame ? previous : parts;
}

/** Uses `for…in`, because `Object.entries` takes twice as long for a long cart on a phone. */
function shareFields(previous: Fields, next: Fields): Fields {
  const shared: Fields = {};
  let isSame = true;
  for (const name in next) {
    shared[name] = withStructuralSharing(previous[name], next[name]);
    if (shared[name] !== previous[name] || !(name in previous)) isSame = false;
  }
  for (const name in previous) if (!(name in next)) isSame = false;
  return isSame ? previous : shared;
}
