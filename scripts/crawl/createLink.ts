import { getScreenPath } from 'app/components/links/findRoute';
import { toQueryString, withQuery } from 'app/core/http/url';
import type { RouteName } from 'app/pages/index';

const isRecord = (value: unknown) => typeof value === 'object' && !Array.isArray(value);

/** Lists stand in links as JSON; records never do. */
const toText = (value: unknown) => (Array.isArray(value) ? JSON.stringify(value) : String(value));

/** The link that another site would have to a screen. */
export function createLink(routeName: RouteName, params: object = {}): string {
  const texts = Object.entries(params).flatMap(([name, value]) =>
    isRecord(value) ? [] : [[name, toText(value)]],
  );
  return withQuery(`/${getScreenPath(routeName)}`, toQueryString(Object.fromEntries(texts)));
}
