import type { RouteName } from 'app/pages/index';
import { exampleParams } from '../exampleParams';
import { getTestUser } from '../getTestUser';
import { Phone } from '../phone/Phone';
import { logInOnPhone } from './logInOnPhone';

/** Delay of the responses. By then the next user has logged in. */
const LATE_MS = 12_000;
/** Time for a screen to send its first requests, before any response arrives. */
const OPEN_MS = 1500;
/** Time for the app to notice that the session has expired. */
const NOTICED_MS = 4000;
const ALL_LOADED_MS = 15_000;
const NEXT_USER = '13800000003';

/** The ways in which the first user's session ends. */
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

/** Data that may remain, because the name of a shop is public. */
const PUBLIC_DATA = /^state\.shop\.shopInfo\./;

/** Returns the paths of all strings in a value that contain one of the texts. */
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
 * Leaves a screen while its requests are pending, and logs in as another user on the same phone. Returns the data of
 * the first user that the app still stores or shows.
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
    if (String(state.user.userId) !== String(next?.id))
      found.push(`after ${name}: the next user couldn't log in`);
    const shown = personalTexts.filter((text) => phone.screen.text().includes(text));
    const storedPaths = findPaths(personalTexts, state).filter((path) => !PUBLIC_DATA.test(path));
    for (const path of [...shown.map((text) => `"${text}" on the screen`), ...storedPaths])
      found.push(`after ${name}: ${path}`);
    await phone.end();
  }
  return found;
}
