import { findRoute, getScreenPath, type LinkedRoute } from 'app/components/links/findRoute';
import { pickDeepLinkParams } from 'app/components/links/pickDeepLinkParams';
import { type LinkParams, urlToPathAndParams } from 'app/components/links/urlToPathAndParams';
import { toQueryString, withQuery } from 'app/core/http/url';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { parsePaymentReturn } from 'app/domain/payment/parsePaymentReturn';
import type { RouteName } from 'app/pages/index';

/** A phone, card or ID number. Users also enter these in the search box. */
const PERSONAL_NUMBER = /\d{11}/;

/**
 * Whether to keep a param out of the URL, where others might see it: a code works for anyone who has it, and a search
 * text may be personal.
 */
const isPrivate = (name: string, text: string) =>
  name === 'code' || (name === 'q' && PERSONAL_NUMBER.test(text.replace(/[\s-]/g, '')));

function toLinkParams(params: object): LinkParams {
  const linkParams = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => [name, Array.isArray(value) ? JSON.stringify(value) : String(value)])
    .filter(([name, text]) => !isPrivate(name, text));
  return Object.fromEntries(linkParams);
}

/**
 * The URL that opens the screen again. It contains only the params that links may set; `historyEntry.ts` stores the
 * others. A checkout whose order was submitted gets no params, so that its URL can't submit it again.
 */
export function screenToUrl({ routeName, params }: { routeName: RouteName; params: object }): string {
  const isSent = 'isSent' in params && params.isSent;
  const linkParams = isSent ? {} : pickDeepLinkParams(routeName, toLinkParams(params));
  return withQuery(`/${getScreenPath(routeName)}`, toQueryString(linkParams));
}

/** Routes whose content is part of the item screen, so their URLs open that. */
const itemSubRoutes: RouteName[] = ['GroupBuy', 'ItemComments'];

const home: LinkedRoute = { routeName: 'Home', params: {} };

/** The screen that a URL opens, or the home tab if the URL is unknown. */
export function urlToScreen(url: string): { routeName: RouteName; params: object } {
  const { path, params: query } = urlToPathAndParams(url);
  const route = findRoute(path, query) ?? home;
  if (itemSubRoutes.includes(route.routeName))
    return { routeName: 'Item', params: pickDeepLinkParams('Item', query) };
  // A code logs the user in or starts a payment immediately. So it is read only here, from the page's own URL, and
  // links inside the app can't set it.
  const code = String(query.code ?? '');
  if (route.routeName === 'SocialSignUp') return { ...route, params: { code } };
  if (route.routeName !== 'Cashier') return route;
  const payment = parsePaymentReturn({ ...route.params, code });
  return parseOrderIds(payment.orderIds).length > 0 ? { routeName: 'Cashier', params: payment } : home;
}
