import { getScreenPath } from 'app/components/links/findRoute';
import { toQueryString, withQuery } from 'app/core/http/url';
import type { RouteName } from 'app/pages/index';

const isRecord = (value: unknown) => typeof value === 'object' && !Array.isArray(value);

/** Links contain lists as JSON. */
const toText = (value: unknown) => (Array.isArray(value) ? JSON.stringify(value) : String(value));

/** Returns a link to a screen. Omits params that are objects, because links can't contain them. */
export function createLink(routeName: RouteName, params: object = {}): string {
  const texts = Object.entries(params).flatMap(([name, value]) =>
    isRecord(value) ? [] : [[name, toText(value)]],
  );
  return withQuery(`/${getScreenPath(routeName)}`, toQueryString(Object.fromEntries(texts)));
}
