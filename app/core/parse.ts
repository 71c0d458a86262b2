/** Whether a value from the server is a number, or a string that contains one. */
export const isNumeric = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value));

/** Names of fields with amounts or times. */
const NUMBER_FIELDS = /(^fee|Fee|Amount|At)$/;

/**
 * Cheap check for values that need normalizing, because most responses have none. It compares only the last letter of
 * field names, because matching whole names takes ten times as long as parsing the JSON.
 */
const needsNormalizing = (text: string) => text.includes('null') || /[et]":\s*"-?\d/.test(text);

function normalize(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map((entry) => normalize(entry));
  if (typeof value === 'string') return isNumeric(value) && NUMBER_FIELDS.test(name) ? Number(value) : value;
  if (typeof value !== 'object') return value;
  if (value === null) return undefined;
  const fields: Record<string, unknown> = {};
  // `for…in`, because `Object.entries` takes 50 % longer on a phone.
  for (const field in value) {
    const content = (value as typeof fields)[field];
    if (content !== null) fields[field] = normalize(content, field);
  }
  return fields;
}

/**
 * Parses JSON from the server and normalizes it: drops null fields and list entries, and converts amounts and times to
 * numbers. Throws if the JSON is invalid.
 */
export function parseServerJson(text: string, reviver?: (name: string, value: unknown) => unknown): unknown {
  const value = JSON.parse(text, reviver);
  return needsNormalizing(text) ? normalize(value) : value;
}

/** Names of fields with text or URLs. */
const TEXT_FIELDS = /(name|title|text|word|label|desc|content|img|src|url|version|last)$/i;

/**
 * Reviver for hand-written JSON. Converts numbers in text fields to strings, because authors forget the quotes, as in
 * `"name": 618`, and Android crashes if it gets a number instead of a string.
 */
export const reviveTextField = (name: string, value: unknown) =>
  typeof value === 'number' && TEXT_FIELDS.test(name) ? String(value) : value;

/**
 * Parses a JSON string from the server, which may also send the parsed value. Returns `fallback` if the value is
 * missing, invalid or of another type, so that callers who expect a list always get one.
 */
export function parseJson<Value>(json: string | Value | null | undefined, fallback: Value): Value;
export function parseJson<Value>(json: string | null | undefined): Value | undefined;
export function parseJson(json: unknown, fallback?: unknown): unknown {
  if (!json) return fallback;
  try {
    const value = typeof json === 'string' ? parseServerJson(json, reviveTextField) : json;
    return fallback === undefined || hasSameType(value, fallback) ? value : fallback;
  } catch {
    return fallback;
  }
}

/** Whether both are lists, both are objects, both are strings and so on. */
export const hasSameType = (value: unknown, other: unknown) =>
  value !== null && typeof value === typeof other && Array.isArray(value) === Array.isArray(other);

/** Whether a flag from the server is true. It may come as true, 'true', 1 or '1'. */
export const isTrue = (flag: unknown): boolean =>
  flag === true || flag === 'true' || flag === 1 || flag === '1';

/** Whether a field is set to anything but a falsy value, 'false' or '0'. */
export const isSet = (field: unknown): boolean => !!field && field !== 'false' && field !== '0';
