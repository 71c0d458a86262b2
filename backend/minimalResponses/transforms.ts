/** Converts a value of the local backend's response to the form that the real server may send. */
export type Transform = (value: unknown) => unknown;

const keepValue: Transform = (value) => value;

/** Converts a number to a string. */
export const numberAsText: Transform = (value) => (typeof value === 'number' ? String(value) : value);

/** Converts an object to a JSON string. */
export const recordAsJson =
  (transform: Transform): Transform =>
  (value) =>
    typeof value === 'object' && value !== null ? JSON.stringify(transform(value)) : value;

/** Converts a JSON string to an object. */
export const jsonAsRecord =
  (transform: Transform): Transform =>
  (value) =>
    typeof value === 'string' && value ? transform(JSON.parse(value)) : value;

export const arrayOf =
  (transform: Transform): Transform =>
  (value) =>
    Array.isArray(value) ? value.map(transform) : value;

type Fields = Record<string, Transform>;

/**
 * Keeps only the listed fields: `pickFields('id status')`. The second argument lists fields whose values are
 * transformed: `pickFields('id', { fee: numberAsText })`.
 */
export function pickFields(names: string | Fields, others: Fields = {}): Transform {
  if (typeof names !== 'string') return pickFields('', names);
  const fields = [
    ...(names.match(/\w+/g) ?? []).map((name) => [name, keepValue] as const),
    ...Object.entries(others),
  ];
  return (value) => {
    if (typeof value !== 'object' || value === null) return value;
    const given = new Map(Object.entries(value));
    return Object.fromEntries(
      fields
        .filter(([name]) => given.has(name))
        .map(([name, transform]) => [name, transform(given.get(name))]),
    );
  };
}

export const pagedListOf = (transform: Transform): Transform =>
  pickFields('total empty', { data: arrayOf(transform) });

/** Replaces `true` by a list, for endpoints that only report success. The app must accept any truthy value. */
export const truthyValue: Transform = (value) => (value === true ? [1] : value && true);

/** Removes the body, for endpoints whose response the app doesn't need. */
export const emptyBody: Transform = () => undefined;
