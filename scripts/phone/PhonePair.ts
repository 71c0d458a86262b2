import type { RouteName } from 'app/pages/index';
import { Phone } from './Phone';
import { describeDifference } from './View';

/** A screen, and what is tapped there one after the other. */
export interface ScreenCase {
  route: RouteName;
  params?: object;
  taps?: string[];
}

const SCALE = 2.75;
/** That of many phones: a unit is no whole number of pixels, nor the screen one of units. */
const size = { width: 1080 / SCALE, height: 2340 / SCALE, scale: SCALE };

/** What each screen is left under. */
const FINAL_SCREEN = 'HelpCenter';

/** Opens a screen and goes through its tabs; answers all that it says, or nothing when it doesn't stand. */
async function readScreen(
  phone: Phone,
  { route, params, taps = [] }: ScreenCase,
): Promise<string | undefined> {
  if (!(await phone.openAsOnlyScreen(route, params))) return undefined;
  for (const label of taps) await phone.press(label);
  if (!taps.length) await phone.changeFont();
  let text = phone.screen.text();
  const tabs = () => phone.screen.buttons().filter(({ view }) => view.props.accessibilityRole === 'tab');
  for (let index = 1; !taps.length && index < tabs().length; index += 1) {
    await phone.tap(tabs()[index].view);
    text += phone.screen.text();
  }
  await phone.typeIntoAllFields();
  await phone.open(FINAL_SCREEN);
  return text;
}

/**
 * The same phone twice, at the same moments. To the second one the mall says what it must and no more, in its other forms
 * (backend/minimalResponses): whoever looks at both reads the same.
 */
export class PhonePair {
  private constructor(private readonly phones: readonly [Phone, Phone]) {}

  static async start(script: string, user: string): Promise<PhonePair> {
    return new PhonePair([
      await Phone.start(script, user, { size }),
      await Phone.start(script, user, { size, responseForm: 'minimal' }),
    ]);
  }

  get filesRun() {
    return this.phones[0].filesRun;
  }

  end = () => Promise.all(this.phones.map((phone) => phone.end()));

  takeFaults = () => [...new Set(this.phones.flatMap((phone) => phone.takeFaults()))];

  /** Looks at both, and tells what is wrong. */
  async compare(at: ScreenCase): Promise<string[]> {
    const [text, other] = [await readScreen(this.phones[0], at), await readScreen(this.phones[1], at)];
    const faults = this.takeFaults();
    if (text === undefined || other === undefined) return [...faults, 'The screen does not stand'];
    if (!text) faults.push('The screen shows no text');
    if (text !== other) faults.push(`${describeDifference(text, other)} when the mall is terse`);
    return faults;
  }
}
