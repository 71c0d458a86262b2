import CookieManager from '@preeternal/react-native-cookie-manager';
import { getNetworkDomain } from 'app/core/http/baseUrl';

/** Clears the cookies that requests and WebViews share. Phones without a WebView have none, so errors are ignored. */
export const clearCookies = async () => void (await CookieManager.clearAll().catch(() => {}));

/** Returns the value of one of the server's cookies, or '' if it isn't set. */
export async function getCookie(name: string): Promise<string> {
  const cookies = await CookieManager.get(getNetworkDomain()).catch(() => undefined);
  return cookies?.[name]?.value ?? '';
}

/** Whether cookies are enabled. Logging in requires them, and only browsers can disable them. */
export const areCookiesEnabled = () => true;

/** Stores a cookie as if a response from this URL had set it. */
export const storeCookie = async (url: string, cookie: string) =>
  void (await CookieManager.setFromResponse(url, cookie));
