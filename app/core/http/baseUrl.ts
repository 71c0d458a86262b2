import { settings } from 'app/core/settings';

/** Base URL of all requests. The local browser build is served from the same origin as the server. */
export const getNetworkDomain = () => settings.domain.production || location.origin;
export const getCookieDomain = () => settings.cookieDomain;

const isAbsolute = (url: string) => /^https?:/i.test(url);

export const withBaseUrl = (url: string) => (isAbsolute(url) ? url : `${getNetworkDomain()}${url}`);

/** Parses an absolute URL, or one relative to the server. Returns undefined if it is invalid. */
export function resolveUrl(url: string): URL | undefined {
  try {
    return new URL(url, getNetworkDomain());
  } catch {
    return undefined;
  }
}

const isBaseHost = (url: URL) => url.host === resolveUrl('/')?.host;

/** Whether the URL starts with the base URL. Check this first, because parsing a URL is slow on phones. */
export const isUnderBaseUrl = (url: string) => url.startsWith(`${getNetworkDomain()}/`);

/** Whether the URL belongs to our own hosts. Only these may receive session cookies and CSRF tokens. */
export function isOwnHost(url: string): boolean {
  if (isUnderBaseUrl(url)) return true;
  const target = resolveUrl(url);
  const domain = getCookieDomain();
  return (
    target !== undefined &&
    (isBaseHost(target) || target.hostname === domain || target.hostname.endsWith(`.${domain}`))
  );
}

/**
 * Whether the URL belongs to our own website, whose pages the app opens as screens. Other links open in the browser.
 */
export function isOwnWebsite(url: string): boolean {
  const target = resolveUrl(url);
  const site = target?.hostname.replace(/^(www|m)\./, '');
  return target !== undefined && (isBaseHost(target) || site === getCookieDomain());
}
