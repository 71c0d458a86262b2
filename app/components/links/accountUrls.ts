import { isOwnHost, resolveUrl } from 'app/core/http/baseUrl';
import { decodePath } from './urlToPathAndParams';

const SCAN_PATH = '/api/quorvel/user/qr/scan';

/** Returns the path as servers read it: decoded, without double slashes and without parameters such as ";a=1". */
const normalizePath = ({ pathname }: URL) =>
  decodePath(pathname)
    .replace(/;[^/]*/g, '')
    .replace(/\/+/g, '/');

/**
 * Whether a URL comes from the QR code on our website's login page. Opening it logs the user in on that computer, so
 * only the QR scanner may open it, after asking the user.
 */
export function isPcLoginUrl(text: string): boolean {
  const url = isOwnHost(text) && resolveUrl(text);
  return url ? normalizePath(url).startsWith(SCAN_PATH) : false;
}

/** GET endpoints that log a user in or change their account. */
const ACCOUNT_ACTIONS =
  /^\/api\/(user\/hasLogin|usercenter\/|quorvel\/(user\/(login|qr)\/|employee\/dicount\/switch|newretail\/))/i;

/**
 * Characters that can disguise a path: "/api/x/..;/user" is "/api/user" for a Java server, and Android drops a form
 * feed (%0C). Our own links don't contain any.
 */
const OBFUSCATED_PATH = /;|%(0c|25|2e|2f|3b|5c)/i;

/**
 * Whether an "/api/" link would log the user in or change their account, or might do so in disguise. Such links must
 * not be opened.
 */
export function isAccountAction(link: string): boolean {
  const url = resolveUrl(link);
  return (
    url !== undefined && (OBFUSCATED_PATH.test(url.pathname) || ACCOUNT_ACTIONS.test(normalizePath(url)))
  );
}
