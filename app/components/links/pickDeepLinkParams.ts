import type { LinkParamType } from 'app/core/navigation/definePage';
import { pageRegistry } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages/index';
import type { LinkParams } from './urlToPathAndParams';

const isAllowed = (type: LinkParamType | undefined, value: LinkParams[string]) =>
  typeof value === 'string'
    ? typeof type === 'string' || type?.includes(value) === true
    : value !== undefined && type === 'list';

/** Returns only the params that links may set on this screen. */
export function pickDeepLinkParams(routeName: RouteName, query: LinkParams): LinkParams {
  const { deepLinkParams = {} } = pageRegistry[routeName].options;
  const getParamType = (name: string) => {
    if (deepLinkParams === 'any') return 'text';
    return Object.hasOwn(deepLinkParams, name) ? deepLinkParams[name] : undefined;
  };
  return Object.fromEntries(
    Object.entries(query).filter(([name, value]) => isAllowed(getParamType(name), value)),
  );
}

/** Whether links can open a screen. They can't if it requires a param that links may not set. */
export function canOpenByLink(routeName: RouteName): boolean {
  const { requiredParams = [], deepLinkParams = {} } = pageRegistry[routeName].options;
  return deepLinkParams === 'any' || requiredParams.every((name) => Object.hasOwn(deepLinkParams, name));
}
