/**
 * What a text from the server holds as JSON. `empty` stands in when the text is missing or broken, and when it holds
 * something of another kind: whoever asks for a list gets a list.
 */
export function parseJson<Value>(text: string | null | undefined, empty: Value): Value;
export function parseJson<Value>(text: string | null | undefined): Value | undefined;
export function parseJson(text: string | null | undefined, empty?: unknown): unknown {
  if (!text) return empty;
  try {
    const value = JSON.parse(text);
    return empty === undefined ? (value ?? undefined) : isSameKind(value, empty) ? value : empty;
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
