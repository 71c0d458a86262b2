import { HttpError } from './httpError';

/** Converts one value of a query, form or JSON body, or throws a 400 that names the field. */
export type FieldParser<T> = (value: unknown, name: string) => T;

const createFieldError = (name: string, expected: string, value: unknown) =>
  new HttpError(
    400,
    value === undefined
      ? `"${name}" is missing (expected ${expected})`
      : `"${name}" must be ${expected}, not ${JSON.stringify(value)}`,
  );

export const text: FieldParser<string> = (value, name) => {
  if (typeof value === 'number') return String(value);
  if (typeof value !== 'string') throw createFieldError(name, 'a string', value);
  return value;
};

export const nonEmptyText: FieldParser<string> = (value, name) => {
  const read = text(value, name);
  if (!read.trim()) throw createFieldError(name, 'a non-empty string', value);
  return read;
};

/** A month: "YYYY-MM". */
export const calendarMonth: FieldParser<string> = (value, name) => {
  const read = text(value, name);
  if (!/^\d{4}-(0[1-9]|1[0-2])$/.test(read)) throw createFieldError(name, 'a month such as 2027-01', value);
  return read;
};

export const integer: FieldParser<number> = (value, name) => {
  const read = typeof value === 'string' && /^-?\d+$/.test(value) ? Number(value) : value;
  if (!Number.isSafeInteger(read)) throw createFieldError(name, 'an integer', value);
  return read as number;
};

export const decimal: FieldParser<number> = (value, name) => {
  const read = Number(text(value, name));
  if (!Number.isFinite(read)) throw createFieldError(name, 'a number', value);
  return read;
};

export const flag: FieldParser<boolean> = (value, name) => {
  if (value === true || value === 'true' || value === 1 || value === '1') return true;
  if (value === false || value === 'false' || value === 0 || value === '0') return false;
  throw createFieldError(name, 'true or false', value);
};

export const anything: FieldParser<unknown> = (value) => value;

export const oneOf =
  <T extends string | number>(...choices: T[]): FieldParser<T> =>
  (value, name) => {
    const found = choices.find((choice) => String(choice) === String(value));
    if (found === undefined) throw createFieldError(name, `one of ${choices.join(', ')}`, value);
    return found;
  };

/** The platform that sends the request: 4 is the Android app, 5 the web edition. */
export const appChannel = oneOf(4, 5);

/** Returns undefined if the value is missing, null or an empty string. */
export const optional =
  <T>(inner: FieldParser<T>): FieldParser<T | undefined> =>
  (value, name) =>
    value === undefined || value === null || value === '' ? undefined : inner(value, name);

export const listOf =
  <T>(inner: FieldParser<T>): FieldParser<T[]> =>
  (value, name) => {
    if (!Array.isArray(value)) throw createFieldError(name, 'a list', value);
    return value.map((entry, index) => inner(entry, `${name}[${index}]`));
  };

/** Comma-separated IDs: "12,15". */
export const idList: FieldParser<number[]> = (value, name) =>
  nonEmptyText(value, name)
    .split(',')
    .map((id) => integer(id, name));

/** A JSON string inside a form or query field. */
export const jsonText =
  <T>(inner: FieldParser<T>): FieldParser<T> =>
  (value, name) => {
    try {
      return inner(JSON.parse(text(value, name)), name);
    } catch (error) {
      if (error instanceof HttpError) throw error;
      throw createFieldError(name, 'a JSON string', value);
    }
  };

export type Shape = Record<string, FieldParser<unknown>>;
export type ParsedFields<S extends Shape> = { [K in keyof S]: ReturnType<S[K]> };

/**
 * Parses the fields of a query or body. Rejects fields that aren't in `shape`, so that typos and superfluous fields in
 * the app's requests are noticed.
 */
export function parseFields<S extends Shape>(source: unknown, shape: S): ParsedFields<S> {
  const given = (source ?? {}) as Record<string, unknown>;
  if (typeof given !== 'object' || Array.isArray(given)) throw createFieldError('body', 'an object', source);
  const unknown = Object.keys(given).filter((name) => !(name in shape) && given[name] !== undefined);
  if (unknown.length)
    throw new HttpError(
      400,
      `unknown field "${unknown.join('", "')}": fix the request, or add the field to parseFields() in this endpoint`,
    );
  return Object.fromEntries(
    Object.entries(shape).map(([name, reader]) => [name, reader(given[name], name)]),
  ) as ParsedFields<S>;
}

export const objectOf =
  <S extends Shape>(shape: S): FieldParser<ParsedFields<S>> =>
  (value) =>
    parseFields(value, shape);
