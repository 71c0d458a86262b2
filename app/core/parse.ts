/** A number of the server, which may come as a text. */
export const isNumeric = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value));

/** By their names: amounts and times. */
const NUMBERS = /(^fee|Fee|Amount|At)$/;

/**
 * Whether there may be anything to put in order: most answers come as they are read. Only the names' last letters are
 * looked for: to try whole words everywhere takes the phone's engine ten times as long as reading the answer.
 */
const isUneven = (text: string) => text.includes('null') || /[et]":\s*"-?\d/.test(text);

function evened(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map((entry) => evened(entry));
  if (typeof value === 'string') return isNumeric(value) && NUMBERS.test(name) ? Number(value) : value;
  if (typeof value !== 'object') return value;
  if (value === null) return undefined;
  const fields: Record<string, unknown> = {};
  // Pairs of names and contents would cost a phone half as much again.
  for (const field in value) {
    const content = (value as typeof fields)[field];
    if (content !== null) fields[field] = evened(content, field);
  }
  return fields;
}

/**
 * Reads JSON of the server, which says the same in several ways: a null is a missing field or entry, and the text of an
 * amount or a time is its number. Throws when the text is broken.
 */
export function readJson(text: string, read?: (name: string, value: unknown) => unknown): unknown {
  const value = JSON.parse(text, read);
  return isUneven(text) ? evened(value) : value;
}

/** By their names: what people read, and where something is. */
const TEXTS = /(name|title|text|word|label|desc|content|img|src|url|version|last)$/i;

/**
 * A field of JSON that was typed by hand. Whoever types it may leave out the quotes around 618, and at a number where
 * Android reads a text it ends the app.
 */
export const typedField = (name: string, value: unknown) =>
  typeof value === 'number' && TEXTS.test(name) ? String(value) : value;

/**
 * What a text from the server holds as JSON, which may also come as the value itself. `empty` stands in when it is missing
 * or broken, and when it is something of another kind: whoever asks for a list gets a list.
 */
export function parseJson<Value>(json: string | Value | null | undefined, empty: Value): Value;
export function parseJson<Value>(json: string | null | undefined): Value | undefined;
export function parseJson(json: unknown, empty?: unknown): unknown {
  if (!json) return empty;
  try {
    const value = typeof json === 'string' ? readJson(json, typedField) : json;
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
