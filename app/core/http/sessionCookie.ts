import { storeCookie } from 'app/core/device/cookies';
import { randomUUID } from 'expo-crypto';

/** Matches the commas between the cookies in a `set-cookie` header, but not those in dates. */
const COOKIE_SEPARATOR = /,\s*(?=[^\s;,=]+=)/;
const UNDEFINED_SESSION = /^msid=undefined(?=;|$)/;

/**
 * The server sometimes sets the cookie `msid=undefined`. All phones that kept it would share one session, so we replace
 * it with a random ID.
 */
export async function replaceBrokenSessionCookie({ headers, url }: Response) {
  const cookies = headers.get('set-cookie')?.split(COOKIE_SEPARATOR) ?? [];
  const brokenCookie = cookies.find((cookie) => UNDEFINED_SESSION.test(cookie));
  if (!brokenCookie) return;
  const ownCookie = brokenCookie.replace(UNDEFINED_SESSION, `msid=${randomUUID()}`);
  // The response is valid even if the cookie can't be stored.
  await storeCookie(url, ownCookie).catch(() => {});
}
