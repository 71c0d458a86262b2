/*
 * Turns untyped request input into typed values, or throws an HttpError with status 400. Simple
 * readers check one value; wrappers such as optional, listOf and jsonText hand the value and its
 * name on to an inner reader. A shape maps field names to readers, fields runs it over a whole
 * record, and record turns a shape back into a reader, so that shapes can nest.
 */
import { HttpError } from './httpError';

/** Reads one value of a query, form or JSON body, or refuses it with a message that names it. */
export type Reader<T> = (value: unknown, name: string) => T;

/**
 * Returns the error and leaves the throw to the caller, so that TypeScript can narrow the value
 * after the check.
 */
const wrong = (name: string, wanted: string, value: unknown) =>
  new HttpError(
    400,
    `"${name}" must be ${wanted}, not ${value === undefined ? 'missing' : JSON.stringify(value)}`,
  );

export const text: Reader<string> = (value, name) => {
  if (typeof value === 'number') return String(value);
  if (typeof value !== 'string') throw wrong(name, 'a text', value);
  return value;
};

export const nonEmptyText: Reader<string> = (value, name) => {
  const read = text(value, name);
  // Trimming serves the check alone: " a " is returned with its spaces.
  if (!read.trim()) throw wrong(name, 'a text that is not empty', value);
  return read;
};

/** "YYYY-MM" */
export const calendarMonth: Reader<string> = (value, name) => {
  const read = text(value, name);
  if (!/^\d{4}-(0[1-9]|1[0-2])$/.test(read)) throw wrong(name, 'a month', value);
  return read;
};

export const integer: Reader<number> = (value, name) => {
  // Only plain digits are converted. "1e3", " 12" and "" stay strings and fail the next check, as
  // does "9007199254740993", which lies beyond the safe range.
  const read = typeof value === 'string' && /^-?\d+$/.test(value) ? Number(value) : value;
  if (!Number.isSafeInteger(read)) throw wrong(name, 'a whole number', value);
  return read as number;
};

export const decimal: Reader<number> = (value, name) => {
  const read = Number(text(value, name));
  if (!Number.isFinite(read)) throw wrong(name, 'a number', value);
  return read;
};

export const flag: Reader<boolean> = (value, name) => {
  if (value === true || value === 'true' || value === 1 || value === '1') return true;
  if (value === false || value === 'false' || value === 0 || value === '0') return false;
  throw wrong(name, 'true or false', value);
};

export const anything: Reader<unknown> = (value) => value;

export const oneOf =
  <T extends string | number>(...choices: T[]): Reader<T> =>
  (value, name) => {
    // Compared as text, so "4" from a query finds the number 4. The choice itself is returned,
    // which keeps its type.
    const found = choices.find((choice) => String(choice) === String(value));
    if (found === undefined) throw wrong(name, `one of ${choices.join(', ')}`, value);
    return found;
  };

/** Of the Android app and of the web edition. */
export const appChannel = oneOf(4, 5);

/** Absent, null and the empty text all count as "not given". */
export const optional =
  <T>(inner: Reader<T>): Reader<T | undefined> =>
  (value, name) =>
    value === undefined || value === null || value === '' ? undefined : inner(value, name);

export const listOf =
  <T>(inner: Reader<T>): Reader<T[]> =>
  (value, name) => {
    if (!Array.isArray(value)) throw wrong(name, 'a list', value);
    return value.map((entry, index) => inner(entry, `${name}[${index}]`));
  };

/** "12,15" */
export const idList: Reader<number[]> = (value, name) =>
  nonEmptyText(value, name)
    .split(',')
    .map((id) => integer(id, name));

/** A value that travels as JSON inside a text. */
export const jsonText =
  <T>(inner: Reader<T>): Reader<T> =>
  (value, name) => {
    try {
      return inner(JSON.parse(text(value, name)), name);
    } catch (error) {
      // A refusal by the inner reader passes unchanged, since it names the exact problem. What
      // remains, such as a SyntaxError from JSON.parse, becomes a 400 too.
      if (error instanceof HttpError) throw error;
      throw wrong(name, 'JSON text', value);
    }
  };

export type Shape = Record<string, Reader<unknown>>;
export type Fields<S extends Shape> = { [K in keyof S]: ReturnType<S[K]> };

/** The fields that a call may carry. A field that nobody named is refused: the app should not send it. */
export function fields<S extends Shape>(source: unknown, shape: S): Fields<S> {
  const given = (source ?? {}) as Record<string, unknown>;
  if (typeof given !== 'object' || Array.isArray(given)) throw wrong('body', 'a record', source);
  // A key whose value is undefined counts as not sent.
  const unknown = Object.keys(given).filter((name) => !(name in shape) && given[name] !== undefined);
  if (unknown.length) throw new HttpError(400, `nobody reads "${unknown.join('", "')}" here`);
  // Readers also run for absent fields and then get undefined, so a field that may be missing
  // needs optional around its reader.
  return Object.fromEntries(
    Object.entries(shape).map(([name, reader]) => [name, reader(given[name], name)]),
  ) as Fields<S>;
}

export const record =
  <S extends Shape>(shape: S): Reader<Fields<S>> =>
  (value) =>
    fields(value, shape);
