import { settings } from 'app/core/settings';

/** The base URL of all requests: always the production mall's. A browser's local build shares its origin. */
export const getNetworkDomain = () => settings.domain.production || location.origin;
export const getCookieDomain = () => settings.cookieDomain;

const isAbsolute = (address: string) => /^https?:/i.test(address);

export const withBaseUrl = (address: string) =>
  isAbsolute(address) ? address : `${getNetworkDomain()}${address}`;

/** An address without a host is the mall's own. */
export function resolveUrl(address: string): URL | undefined {
  try {
    return new URL(address, getNetworkDomain());
  } catch {
    return undefined;
  }
}

const isBaseHost = (url: URL) => url.host === resolveUrl('/')?.host;

/** What nearly every address is. A phone takes its time to read one whole. */
export const isUnderBaseUrl = (address: string) => address.startsWith(`${getNetworkDomain()}/`);

/** Login cookie and CSRF token go to the mall's own hosts only. */
export function isMallUrl(address: string): boolean {
  if (isUnderBaseUrl(address)) return true;
  const target = resolveUrl(address);
  const domain = getCookieDomain();
  return (
    target !== undefined &&
    (isBaseHost(target) || target.hostname === domain || target.hostname.endsWith(`.${domain}`))
  );
}

/** Whether the address is a page of the mall itself, which the app shows on a screen of its own. */
export function isMallSite(address: string): boolean {
  const target = resolveUrl(address);
  const site = target?.hostname.replace(/^(www|m)\./, '');
  return target !== undefined && (isBaseHost(target) || site === getCookieDomain());
}
