import type { LinkParamType } from 'app/core/navigation/definePage';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages/index';
import type { LinkParams } from './urlToPathAndParams';

const isAllowed = (text: LinkParamType | undefined, value: LinkParams[string]) =>
  typeof value === 'string'
    ? typeof text === 'string' || text?.includes(value) === true
    : value !== undefined && text === 'list';

/** What of a link's parameters it may set on the screen. */
export function pickDeepLinkParams(routeName: RouteName, query: LinkParams): LinkParams {
  const { deepLinkParams = {} } = pageRegistry[routeName].options;
  const getAllowedText = (name: string) => {
    if (deepLinkParams === 'any') return 'text';
    return Object.hasOwn(deepLinkParams, name) ? deepLinkParams[name] : undefined;
  };
  return Object.fromEntries(
    Object.entries(query).filter(([name, value]) => isAllowed(getAllowedText(name), value)),
  );
}

/** A screen that needs what no link can hand over is opened by the app alone. */
export function canOpenByLink(routeName: RouteName): boolean {
  const { requiredParams = [], deepLinkParams = {} } = pageRegistry[routeName].options;
  return deepLinkParams === 'any' || requiredParams.every((name) => Object.hasOwn(deepLinkParams, name));
}
