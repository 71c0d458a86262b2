import type { RouteName } from 'app/pages/index';
import { exampleParams } from '../exampleParams';
import { Phone } from '../phone/Phone';
import { visitorOf } from '../visitorOf';
import { logInOn } from './logInOn';

/** The next person is logged in by then. */
const LATE_MS = 12_000;
/** By then a screen has asked for all that it begins with, and nothing has come. */
const OPEN_MS = 1500;
/** The app notices within so long that its login has ended. */
const NOTICED_MS = 4000;
const ALL_HAS_COME_MS = 15_000;
const NEXT = '13800000003';

/** How somebody's login ends. */
const ends = {
  logout: async (phone: Phone) => {
    void phone.app.store.dispatch({ type: 'user/logout', payload: {} });
    await phone.settled();
  },
  expiry: (phone: Phone) => {
    phone.books.sessions.clear();
    return phone.pass(NOTICED_MS);
  },
};

/** Everybody may see whose shop it is. */
const PUBLIC = /^state\.shop\.shopInfo\./;

/** The places in a record where one of the words stands. */
function placesOf(words: string[], value: unknown, place = 'state', seen = new Set<unknown>()): string[] {
  if (typeof value === 'string') return words.some((word) => value.includes(word)) ? [place] : [];
  if (typeof value !== 'object' || !value || seen.has(value)) return [];
  seen.add(value);
  return Object.entries(value).flatMap(([key, inner]) => placesOf(words, inner, `${place}.${key}`, seen));
}

/**
 * Somebody leaves a screen while its answers are on their way, and another person logs in on the same phone. Answers what
 * the phone still holds or shows of the first.
 */
export async function handOver(script: string, screen: RouteName): Promise<string[]> {
  const found: string[] = [];
  for (const [name, end] of Object.entries(ends)) {
    let isLate = false;
    const mobile = visitorOf(screen);
    const phone = await Phone.start(script, mobile, {
      line: async ({ method }, clock) => {
        if (isLate && method === 'GET') await new Promise<void>((arrive) => clock.after(LATE_MS, arrive));
        return 'whole';
      },
    });
    const { people } = phone.books;
    const words = people
      .filter((person) => person.mobile === mobile)
      .flatMap(({ username, nickname, realName }) => [mobile, username, nickname, realName])
      .filter(Boolean);
    isLate = true;
    void phone.app.navigation.navigate(screen as 'Item', (exampleParams[screen] ?? {}) as { itemId: number });
    await phone.pass(OPEN_MS);
    await end(phone);
    isLate = false;
    await logInOn(phone, NEXT);
    await phone.pass(ALL_HAS_COME_MS);
    const state = phone.app.store.getState();
    const next = people.find((person) => person.mobile === NEXT);
    if (String(state.user.userId) !== String(next?.id)) found.push(`after ${name}: nobody else could log in`);
    const shown = words.filter((word) => phone.screen.text().includes(word));
    const kept = placesOf(words, state).filter((place) => !PUBLIC.test(place));
    for (const place of [...shown.map((word) => `"${word}" on the screen`), ...kept])
      found.push(`after ${name}: ${place}`);
    await phone.end();
  }
  return found;
}
