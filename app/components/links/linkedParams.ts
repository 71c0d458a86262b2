import type { LinkText } from 'app/core/navigation/page';
import { pages } from 'app/core/navigation/pages';
import type { RouteName } from 'app/pages';
import type { LinkParams } from './urlToPathAndParams';

const takes = (text: LinkText | undefined, value: LinkParams[string]) =>
  typeof value === 'string'
    ? typeof text === 'string' || text?.includes(value) === true
    : value !== undefined && text === 'list';

/** What of a link's parameters it may set on the screen. */
export function linkedParams(routeName: RouteName, query: LinkParams): LinkParams {
  const { fromLinks = {} } = pages[routeName].options;
  const textOf = (name: string) => {
    if (fromLinks === 'any') return 'text';
    return Object.hasOwn(fromLinks, name) ? fromLinks[name] : undefined;
  };
  return Object.fromEntries(Object.entries(query).filter(([name, value]) => takes(textOf(name), value)));
}

/** A screen that needs what no link can hand over is opened by the app alone. */
export function opensByLinks(routeName: RouteName): boolean {
  const { needs = [], fromLinks = {} } = pages[routeName].options;
  return fromLinks === 'any' || needs.every((name) => Object.hasOwn(fromLinks, name));
}
