import type { RouteName } from 'app/pages/index';
import { exampleParams } from '../exampleParams';
import { getTestUser } from '../getTestUser';
import { Phone } from '../phone/Phone';
import { logInOnPhone } from './logInOnPhone';

/** The next person is logged in by then. */
const LATE_MS = 12_000;
/** By then a screen has asked for all that it begins with, and nothing has come. */
const OPEN_MS = 1500;
/** The app notices within so long that its login has ended. */
const NOTICED_MS = 4000;
const ALL_LOADED_MS = 15_000;
const NEXT_USER = '13800000003';

/** How somebody's login ends. */
const sessionEnds = {
  logout: async (phone: Phone) => {
    void phone.app.store.dispatch({ type: 'user/logout', payload: {} });
    await phone.settled();
  },
  expiry: (phone: Phone) => {
    phone.backendState.sessions.clear();
    return phone.advanceTime(NOTICED_MS);
  },
};

/** Everybody may see whose shop it is. */
const PUBLIC_DATA = /^state\.shop\.shopInfo\./;

/** The places in a record where one of the words stands. */
function findPaths(
  personalTexts: string[],
  value: unknown,
  path = 'state',
  seen = new Set<unknown>(),
): string[] {
  if (typeof value === 'string') return personalTexts.some((text) => value.includes(text)) ? [path] : [];
  if (typeof value !== 'object' || !value || seen.has(value)) return [];
  seen.add(value);
  return Object.entries(value).flatMap(([key, inner]) =>
    findPaths(personalTexts, inner, `${path}.${key}`, seen),
  );
}

/**
 * Somebody leaves a screen while its answers are on their way, and another person logs in on the same phone. Answers what
 * the phone still holds or shows of the first.
 */
export async function checkAccountSwitch(script: string, screen: RouteName): Promise<string[]> {
  const found: string[] = [];
  for (const [name, end] of Object.entries(sessionEnds)) {
    let isLate = false;
    const mobile = getTestUser(screen);
    const phone = await Phone.start(script, mobile, {
      network: async ({ method }, clock) => {
        if (isLate && method === 'GET') await new Promise<void>((arrive) => clock.after(LATE_MS, arrive));
        return 'whole';
      },
    });
    const { people } = phone.backendState;
    const personalTexts = people
      .filter((person) => person.mobile === mobile)
      .flatMap(({ username, nickname, realName }) => [mobile, username, nickname, realName])
      .filter(Boolean);
    isLate = true;
    void phone.app.navigation.navigate(screen as 'Item', (exampleParams[screen] ?? {}) as { itemId: number });
    await phone.advanceTime(OPEN_MS);
    await end(phone);
    isLate = false;
    await logInOnPhone(phone, NEXT_USER);
    await phone.advanceTime(ALL_LOADED_MS);
    const state = phone.app.store.getState();
    const next = people.find((person) => person.mobile === NEXT_USER);
    if (String(state.user.userId) !== String(next?.id)) found.push(`after ${name}: nobody else could log in`);
    const shown = personalTexts.filter((text) => phone.screen.text().includes(text));
    const cachedImages = findPaths(personalTexts, state).filter((path) => !PUBLIC_DATA.test(path));
    for (const path of [...shown.map((text) => `"${text}" on the screen`), ...cachedImages])
      found.push(`after ${name}: ${path}`);
    await phone.end();
  }
  return found;
}
