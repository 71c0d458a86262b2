declare const checked: unique symbol;

/** A URL in which all inserted values are encoded. Create it with `url`, or with `rawUrl` for URLs from the server. */
export type Url = string & { [checked]: true };

/**
 * Builds a path such as url`/api/quorvel/item/${itemId}/for-view`. Inserted values are encoded, so each stays a single
 * path segment.
 */
export function url(parts: TemplateStringsArray, ...values: (string | number)[]): Url {
  return String.raw({ raw: parts }, ...values.map(encodeSegment)) as Url;
}

/** Leaves "@" and "," unencoded, so that URLs with account names or lists of IDs stay readable. */
const encode = (value: string | number) =>
  encodeURIComponent(value).replaceAll('%40', '@').replaceAll('%2C', ',');

/**
 * Throws if the value is missing, because a deep link may open a screen without an ID that TypeScript considers
 * required.
 */
function encodeSegment(value?: string | number | null): string {
  const text = encode(value ?? '');
  if (text === '' || text === '.' || text === '..')
    throw new Error(`Missing or invalid value in a URL path: "${text}"`);
  return text;
}

/** For URLs to request unchanged, such as links in content from the server. */
export const rawUrl = (url: string) => url as Url;

export type QueryValue = string | number | boolean | null | undefined | readonly (string | number)[];

/** Omits values that are null or undefined. A list repeats its name: `ids=1&ids=2`. */
export function toQueryString(query: object): string {
  return Object.entries(query as Record<string, QueryValue>)
    .flatMap(([name, value]) => (Array.isArray(value) ? value : [value]).map((one) => [name, one]))
    .filter(([, value]) => value !== undefined && value !== null)
    .map((pair) => pair.map((part) => encode(String(part))).join('='))
    .join('&');
}

export const withQuery = (url: string, query: string) =>
  query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
