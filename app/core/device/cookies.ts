import CookieManager from '@preeternal/react-native-cookie-manager';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { randomUUID } from 'expo-crypto';

/** Empties the jar that requests and web views share. Where the phone has no web views there is none. */
export const clearCookies = async () => void (await CookieManager.clearAll().catch(() => {}));

/** What the jar holds for the mall under a name; empty when there is nothing. */
export async function getCookie(name: string): Promise<string> {
  const cookies = await CookieManager.get(getNetworkDomain()).catch(() => undefined);
  return cookies?.[name]?.value ?? '';
}

/** The cookies of an answer come as one text, in which dates have commas too. */
const BETWEEN_COOKIES = /,\s*(?=[^\s;,=]+=)/;
const NO_SESSION = /^msid=undefined(?=;|$)/;

/** The mall may name no session. All phones that kept this answer would share one: each makes a session of its own. */
export async function keepOwnSession({ headers, url }: Response) {
  const cookies = headers.get('set-cookie')?.split(BETWEEN_COOKIES) ?? [];
  const nameless = cookies.find((cookie) => NO_SESSION.test(cookie));
  if (!nameless) return;
  const own = nameless.replace(NO_SESSION, `msid=${randomUUID()}`);
  // What the mall has answered counts all the same.
  await CookieManager.setFromResponse(url, own).catch(() => {});
}
