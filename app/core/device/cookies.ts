import CookieManager from '@preeternal/react-native-cookie-manager';
import { getNetworkDomain } from 'app/core/http/mallHost';

/** Empties the jar that requests and web views share. Where the phone has no web views there is none. */
export const clearCookies = async () => void (await CookieManager.clearAll().catch(() => {}));

/** What the jar holds for the mall under a name; empty when there is nothing. */
export async function getCookie(name: string): Promise<string> {
  const cookies = await CookieManager.get(getNetworkDomain()).catch(() => undefined);
  return cookies?.[name]?.value ?? '';
}

/** Without cookies nobody can be logged in. */
export const takesCookies = () => true;

/** Keeps a cookie as if the answer from this address had brought it. */
export const keepCookie = async (address: string, cookie: string) =>
  void (await CookieManager.setFromResponse(address, cookie));
