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
  const { deepLinkParams = {} } = pages[routeName].options;
  const textOf = (name: string) => {
    if (deepLinkParams === 'any') return 'text';
    return Object.hasOwn(deepLinkParams, name) ? deepLinkParams[name] : undefined;
  };
  return Object.fromEntries(Object.entries(query).filter(([name, value]) => takes(textOf(name), value)));
}

/** A screen that needs what no link can hand over is opened by the app alone. */
export function opensByLinks(routeName: RouteName): boolean {
  const { requiredParams = [], deepLinkParams = {} } = pages[routeName].options;
  return deepLinkParams === 'any' || requiredParams.every((name) => Object.hasOwn(deepLinkParams, name));
}
