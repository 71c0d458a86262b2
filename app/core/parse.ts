/** Says of a field what a missing one says: records lose such fields, lists such entries. */
function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls);
  if (typeof value !== 'object' || value === null) return value ?? undefined;
  const fields = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(fields.map(([name, field]) => [name, withoutNulls(field)]));
}

/** Reads JSON of the server, whose nulls are missing fields. Throws when the text is broken. */
export function readJson(text: string, read?: (name: string, value: unknown) => unknown): unknown {
  const value = JSON.parse(text, read);
  return text.includes('null') ? withoutNulls(value) : value;
}

/**
 * What a text from the server holds as JSON. `empty` stands in when the text is missing or broken, and when it holds
 * something of another kind: whoever asks for a list gets a list.
 */
export function parseJson<Value>(text: string | null | undefined, empty: Value): Value;
export function parseJson<Value>(text: string | null | undefined): Value | undefined;
export function parseJson(text: string | null | undefined, empty?: unknown): unknown {
  if (!text) return empty;
  try {
    const value = readJson(text);
    return empty === undefined ? value : isSameKind(value, empty) ? value : empty;
  } catch {
    return empty;
  }
}

/** Whether both are lists, records, texts and so on. */
export const isSameKind = (value: unknown, other: unknown) =>
  value !== null && typeof value === typeof other && Array.isArray(value) === Array.isArray(other);

/** A flag of the server, which comes as true, 'true', 1 or '1'. */
export const isTrue = (flag: unknown): boolean =>
  flag === true || flag === 'true' || flag === 1 || flag === '1';

/** Whether a field is set, whatever it holds; the texts that say no aren't. */
export const isSet = (field: unknown): boolean => !!field && field !== 'false' && field !== '0';
