import { isMallUrl, resolveUrl } from 'app/core/http/mallHost';
import { decodePath } from './urlToPathAndParams';

const SCAN_PATH = '/api/quorvel/user/qr/scan';

/** As servers read a path: past doubled slashes and what follows a semicolon. */
const normalizePath = ({ pathname }: URL) =>
  decodePath(pathname)
    .replace(/;[^/]*/g, '')
    .replace(/\/+/g, '/');

/**
 * A code that the mall's own login page shows on a computer; its address would carry the person's login there. Only the
 * camera may open it, and it asks first.
 */
export function isPcLoginUrl(text: string): boolean {
  const url = isMallUrl(text) && resolveUrl(text);
  return url ? normalizePath(url).startsWith(SCAN_PATH) : false;
}

/** GET requests that log somebody in or change their account. */
const ACCOUNT_ACTIONS =
  /^\/api\/(user\/hasLogin|usercenter\/|quorvel\/(user\/(login|qr)\/|employee\/dicount\/switch|newretail\/))/i;

/**
 * By these a path can lead elsewhere than it seems to: "/api/x/..;/user" is "/api/user" to a Java server, and Android drops
 * a form feed (%0C). The mall's own links don't have them.
 */
const OBFUSCATED_PATH = /;|%(0c|25|2e|2f|3b|5c)/i;

/** Whether an "/api/" link would act on the account instead of leading somewhere, or may do so in disguise. */
export function isAccountAction(link: string): boolean {
  const url = resolveUrl(link);
  return (
    url !== undefined && (OBFUSCATED_PATH.test(url.pathname) || ACCOUNT_ACTIONS.test(normalizePath(url)))
  );
}
