/** How the terse mall says something: what it makes of the mall's own value. */
export type Transform = (value: unknown) => unknown;

const keepValue: Transform = (value) => value;

/** A number as its text. */
export const numberAsText: Transform = (value) => (typeof value === 'number' ? String(value) : value);

/** A record as its JSON text. */
export const recordAsJson =
  (say: Transform): Transform =>
  (value) =>
    typeof value === 'object' && value !== null ? JSON.stringify(say(value)) : value;

/** What the mall sends as JSON text, as the record itself. */
export const jsonAsRecord =
  (say: Transform): Transform =>
  (value) =>
    typeof value === 'string' && value ? say(JSON.parse(value)) : value;

export const arrayOf =
  (say: Transform): Transform =>
  (value) =>
    Array.isArray(value) ? value.map(say) : value;

type Fields = Record<string, Transform>;

/** A record with these fields alone: `row('id status', { fee: digits })`, `row({ item: row('name') })`. */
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
      fields.filter(([name]) => given.has(name)).map(([name, say]) => [name, say(given.get(name))]),
    );
  };
}

export const pagedListOf = (say: Transform): Transform => pickFields('total empty', { data: arrayOf(say) });

/** Of an answer that only says yes, another yes. */
export const truthyValue: Transform = (value) => (value === true ? [1] : value && true);

/** A success that nothing is read of. */
export const emptyBody: Transform = () => undefined;
