import { pathOf } from 'app/components/links/routeOf';
import { toQueryString, withQuery } from 'app/core/http/url';
import type { RouteName } from 'app/pages';

const isRecord = (value: unknown) => typeof value === 'object' && !Array.isArray(value);

/** Lists stand in links as JSON; records never do. */
const asText = (value: unknown) => (Array.isArray(value) ? JSON.stringify(value) : String(value));

/** The link that another site would have to a screen. */
export function linkTo(routeName: RouteName, params: object = {}): string {
  const texts = Object.entries(params).flatMap(([name, value]) =>
    isRecord(value) ? [] : [[name, asText(value)]],
  );
  return withQuery(`/${pathOf(routeName)}`, toQueryString(Object.fromEntries(texts)));
}
