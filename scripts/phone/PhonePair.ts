import type { RouteName } from 'app/pages/index';
import { Phone } from './Phone';
import { difference } from './View';

/** A screen, and what is tapped there one after the other. */
export interface Look {
  route: RouteName;
  params?: object;
  taps?: string[];
}

const SCALE = 2.75;
/** That of many phones: a unit is no whole number of pixels, nor the screen one of units. */
const size = { width: 1080 / SCALE, height: 2340 / SCALE, scale: SCALE };

/** What each screen is left under. */
const OVER_ALL = 'HelpCenter';

/** Opens a screen and goes through its tabs; answers all that it says, or nothing when it doesn't stand. */
async function read(phone: Phone, { route, params, taps = [] }: Look): Promise<string | undefined> {
  if (!(await phone.openAlone(route, params))) return undefined;
  for (const label of taps) await phone.press(label);
  if (!taps.length) await phone.changeFont();
  let text = phone.screen.text();
  const tabs = () => phone.screen.buttons().filter(({ view }) => view.props.accessibilityRole === 'tab');
  for (let place = 1; !taps.length && place < tabs().length; place += 1) {
    await phone.tap(tabs()[place].view);
    text += phone.screen.text();
  }
  await phone.typeOn();
  await phone.open(OVER_ALL);
  return text;
}

/**
 * The same phone twice, at the same moments. To the second one the mall says what it must and no more, in its other forms
 * (backend/minimalResponses): whoever looks at both reads the same.
 */
export class PhonePair {
  private constructor(private readonly phones: readonly [Phone, Phone]) {}

  static async start(script: string, visitor: string): Promise<PhonePair> {
    return new PhonePair([
      await Phone.start(script, visitor, { size }),
      await Phone.start(script, visitor, { size, form: 'terse' }),
    ]);
  }

  get filesRun() {
    return this.phones[0].filesRun;
  }

  end = () => Promise.all(this.phones.map((phone) => phone.end()));

  takeFaults = () => [...new Set(this.phones.flatMap((phone) => phone.takeFaults()))];

  /** Looks at both, and tells what is wrong. */
  async look(at: Look): Promise<string[]> {
    const [text, other] = [await read(this.phones[0], at), await read(this.phones[1], at)];
    const faults = this.takeFaults();
    if (text === undefined || other === undefined) return [...faults, 'The screen does not stand'];
    if (!text) faults.push('The screen shows no text');
    if (text !== other) faults.push(`${difference(text, other)} when the mall is terse`);
    return faults;
  }
}
