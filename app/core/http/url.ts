declare const checked: unique symbol;

/** An address whose inserted values are encoded: made by `url` or taken whole from the server by `rawUrl`. */
export type Url = string & { [checked]: true };

/** url`/api/quorvel/item/${itemId}/for-view`: every inserted value stays one segment of the path. */
export function url(parts: TemplateStringsArray, ...values: (string | number)[]): Url {
  return String.raw({ raw: parts }, ...values.map(encodeSegment)) as Url;
}

/** "@" and "," may stand as they are, and addresses that hold accounts or lists of ids stay readable. */
const encode = (value: string | number) =>
  encodeURIComponent(value).replaceAll('%40', '@').replaceAll('%2C', ',');

/** A link may have opened the screen without the id that its types promise. */
function encodeSegment(value?: string | number | null): string {
  const text = encode(value ?? '');
  if (text === '' || text === '.' || text === '..') throw new Error('A path needs a value here');
  return text;
}

/** An address that is to be asked as it stands, such as a link of the mall's own content. */
export const rawUrl = (address: string) => address as Url;

export type QueryValue = string | number | boolean | null | undefined | readonly (string | number)[];

/** Values that aren't there are left out; a list repeats its name. */
export function toQueryString(query: object): string {
  return Object.entries(query as Record<string, QueryValue>)
    .flatMap(([name, value]) => (Array.isArray(value) ? value : [value]).map((one) => [name, one]))
    .filter(([, value]) => value !== undefined && value !== null)
    .map((pair) => pair.map((part) => encode(String(part))).join('='))
    .join('&');
}

export const withQuery = (address: string, query: string) =>
  query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address;
