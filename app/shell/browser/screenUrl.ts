import { findRoute, getScreenPath, type LinkedRoute } from 'app/components/links/findRoute';
import { pickDeepLinkParams } from 'app/components/links/pickDeepLinkParams';
import { type LinkParams, urlToPathAndParams } from 'app/components/links/urlToPathAndParams';
import { toQueryString, withQuery } from 'app/core/http/url';
import { parseOrderIds } from 'app/domain/payment/orderIds';
import { parsePaymentReturn } from 'app/domain/payment/parsePaymentReturn';
import type { RouteName } from 'app/pages/index';

/** A telephone number or one of a card or a person, which people look for too. */
const PERSONAL_NUMBER = /\d{11}/;

/** What others don't read in an address, though links may bring it: codes are good for whoever knows them. */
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
 * The address that opens the page anew, as far as links may: all else, as records, stays with the page (`entry.ts`). An
 * order that was sent isn't offered again.
 */
export function screenToUrl({ routeName, params }: { routeName: RouteName; params: object }): string {
  const isSent = 'isSent' in params && params.isSent;
  const linkParams = isSent ? {} : pickDeepLinkParams(routeName, toLinkParams(params));
  return withQuery(`/${getScreenPath(routeName)}`, toQueryString(linkParams));
}

/** What these show is a part of the item's own screen. */
const itemSubRoutes: RouteName[] = ['GroupBuy', 'ItemComments'];

const home: LinkedRoute = { routeName: 'Home', params: {} };

/** The screen that an address opens; the first tab where there is none. */
export function urlToScreen(url: string): { routeName: RouteName; params: object } {
  const { path, params: query } = urlToPathAndParams(url);
  const route = findRoute(path, query) ?? home;
  if (itemSubRoutes.includes(route.routeName))
    return { routeName: 'Item', params: pickDeepLinkParams('Item', query) };
  // A code logs somebody in or starts a payment at once, so links inside the app can't set it.
  const code = String(query.code ?? '');
  if (route.routeName === 'SocialSignUp') return { ...route, params: { code } };
  if (route.routeName !== 'Cashier') return route;
  const payment = parsePaymentReturn({ ...route.params, code });
  return parseOrderIds(payment.orderIds).length > 0 ? { routeName: 'Cashier', params: payment } : home;
}
