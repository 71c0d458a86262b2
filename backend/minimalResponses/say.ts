/** How the terse mall says something: what it makes of the mall's own value. */
export type Say = (value: unknown) => unknown;

const asItIs: Say = (value) => value;

/** A number as its text. */
export const digits: Say = (value) => (typeof value === 'number' ? String(value) : value);

/** A record as its JSON text. */
export const json =
  (say: Say): Say =>
  (value) =>
    typeof value === 'object' && value !== null ? JSON.stringify(say(value)) : value;

/** What the mall sends as JSON text, as the record itself. */
export const parsed =
  (say: Say): Say =>
  (value) =>
    typeof value === 'string' && value ? say(JSON.parse(value)) : value;

export const list =
  (say: Say): Say =>
  (value) =>
    Array.isArray(value) ? value.map(say) : value;

type Fields = Record<string, Say>;

/** A record with these fields alone: `row('id status', { fee: digits })`, `row({ item: row('name') })`. */
export function row(names: string | Fields, others: Fields = {}): Say {
  if (typeof names !== 'string') return row('', names);
  const fields = [
    ...(names.match(/\w+/g) ?? []).map((name) => [name, asItIs] as const),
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

export const page = (say: Say): Say => row('total empty', { data: list(say) });

/** Of an answer that only says yes, another yes. */
export const yes: Say = (value) => (value === true ? [1] : value && true);

/** A success that nothing is read of. */
export const done: Say = () => undefined;
