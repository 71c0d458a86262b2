import { keepCookie } from 'app/core/device/cookies';
import { randomUUID } from 'expo-crypto';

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
  await keepCookie(url, own).catch(() => {});
}
