import { isWeb } from 'app/core/edition';
import { isOwnWebsite, withBaseUrl } from 'app/core/http/baseUrl';
import { httpClient } from 'app/core/http/httpClient';
import { rawUrl, withQuery } from 'app/core/http/url';
import { openRoute } from 'app/core/navigation/actions';
import type { Navigation } from 'app/core/navigation/navigation';
import { urlRule } from 'app/core/regexRules';
import { isAccountAction, isPcLoginUrl } from './accountUrls';
import { findRoute } from './findRoute';
import { openUrl } from './openUrl';
import { urlToPathAndParams } from './urlToPathAndParams';

/**
 * INNER_JUMP_SUCCESS: a screen of the app has opened. OUTER_JUMP_SUCCESS: the browser has opened. False: nothing has.
 */
export type JumpResult = 'INNER_JUMP_SUCCESS' | 'OUTER_JUMP_SUCCESS' | false;

/** Returns a complete URL if the link contains a host, otherwise undefined. */
function toAbsoluteUrl(link: string): string | undefined {
  if (/^https?:/i.test(link)) return link;
  if (link.startsWith('//')) return `http:${link}`;
  return urlRule.test(link) ? `http://${link}` : undefined;
}

async function openInBrowser(url: string): Promise<JumpResult> {
  await openUrl(url);
  return 'OUTER_JUMP_SUCCESS';
}

/**
 * Opens an "/api/" link, which redirects to another website. The app requests the target URL first; browsers follow the
 * redirect.
 */
async function openRedirected(link: string): Promise<JumpResult> {
  if (isWeb) return openInBrowser(withBaseUrl(link));
  const [withoutFragment] = link.split('#');
  const { text } = await httpClient.get(rawUrl(withQuery(withoutFragment, 'followRedirects=0')));
  return /^https?:/i.test(text) ? openInBrowser(text) : false;
}

/**
 * Opens a link from a page, a message or a scanned code. Links to our website open a screen of the app, all others the
 * browser.
 */
export async function jumpToLink(link: unknown, navigation: Navigation): Promise<JumpResult> {
  const text = typeof link === 'string' ? link.trim() : '';
  // Links such as "#details" lead to a position on the same web page, which the app doesn't have.
  if (text === '' || text.startsWith('#')) return false;
  const url = toAbsoluteUrl(text);
  if (isPcLoginUrl(url ?? text)) return false;
  if (url && !isOwnWebsite(url)) return openInBrowser(url);
  if (text.startsWith('/api/')) return isAccountAction(text) ? false : openRedirected(text);

  const { path, params } = urlToPathAndParams(url ?? `/${text.replace(/^\//, '')}`);
  const route = findRoute(path, params);
  if (!route) return false;
  await navigation.dispatch(openRoute(route.routeName, route.params));
  return 'INNER_JUMP_SUCCESS';
}
