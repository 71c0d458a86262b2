import { settings } from 'app/core/settings';

/** The base URL of all requests: always the production mall's. */
export const getNetworkDomain = () => settings.domain.production;
export const getCookieDomain = () => settings.cookieDomain;

const isAbsolute = (address: string) => /^https?:/i.test(address);

export const withBaseUrl = (address: string) =>
  isAbsolute(address) ? address : `${getNetworkDomain()}${address}`;

/** An address without a host is the mall's own. */
function parsed(address: string) {
  try {
    return new URL(address, getNetworkDomain() || 'https://mall');
  } catch {
    return undefined;
  }
}

/** Login cookie and CSRF token go to the mall's own hosts only. */
export function isMallAddress(address: string): boolean {
  const target = parsed(address);
  if (!target) return false;
  const domain = getCookieDomain();
  return (
    target.host === parsed('/')?.host || target.hostname === domain || target.hostname.endsWith(`.${domain}`)
  );
}
