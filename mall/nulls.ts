/** What becomes null in an answer that is right otherwise: the values, or the lists and records within. */
export type Nulls = 'values' | 'parts';

type Part = unknown[] | Record<string, unknown>;

const isPart = (value: unknown): value is Part => typeof value === 'object' && value !== null;

function nullValues(value: unknown): unknown {
  if (Array.isArray(value)) return [null, ...value.map(nullValues)];
  if (!isPart(value)) return null;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, nullValues(field)]));
}

function nullParts(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(nullParts);
  if (!isPart(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, isPart(field) ? null : field]),
  );
}

/** The JSON text of an answer with null in many places. */
export function withNulls(text: string, nulls: Nulls): string {
  try {
    return JSON.stringify((nulls === 'values' ? nullValues : nullParts)(JSON.parse(text)));
  } catch {
    return text;
  }
}
