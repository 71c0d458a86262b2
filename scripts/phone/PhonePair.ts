import type { RouteName } from 'app/pages/index';
import { Phone } from './Phone';
import { findDifference } from './View';

/** A screen to open, and the buttons to tap there one after another. */
export interface ScreenCase {
  route: RouteName;
  params?: object;
  taps?: string[];
}

const SCALE = 2.75;
/** A common resolution at which a unit isn't a whole number of pixels, so that rounding errors show. */
const size = { width: 1080 / SCALE, height: 2340 / SCALE, scale: SCALE };

/** Opened on top of each screen at the end, to check that nothing keeps running on a covered screen. */
const FINAL_SCREEN = 'HelpCenter';

/**
 * Opens a screen and returns its text, or undefined if it doesn't open. Taps the buttons in `taps`, or by default all
 * tabs.
 */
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
 * Runs the app on two phones at the same time. The second one gets minimal responses (`backend/minimalResponses/`). If
 * it shows something else, the app depends on fields that the real server may omit.
 */
export class PhonePair {
  private constructor(private readonly phones: readonly [Phone, Phone]) {}

  static async start(script: string, user: string): Promise<PhonePair> {
    return new PhonePair([
      await Phone.start(script, user, { size }),
      await Phone.start(script, user, { size, responseVariant: 'minimal' }),
    ]);
  }

  get executedFiles() {
    return this.phones[0].executedFiles;
  }

  end = () => Promise.all(this.phones.map((phone) => phone.end()));

  takeProblems = () => [...new Set(this.phones.flatMap((phone) => phone.takeProblems()))];

  /** Opens the screen on both phones and returns the problems. */
  async compare(screenCase: ScreenCase): Promise<string[]> {
    const [text, other] = [
      await readScreen(this.phones[0], screenCase),
      await readScreen(this.phones[1], screenCase),
    ];
    const problems = this.takeProblems();
    if (text === undefined || other === undefined) return [...problems, "The screen doesn't open"];
    if (!text) problems.push('The screen shows no text');
    if (text !== other) {
      const [shown, minimal] = findDifference(text, other);
      problems.push(
        `Shows "${shown}" with complete responses, but "${minimal}" with minimal ones (see backend/minimalResponses/)`,
      );
    }
    return problems;
  }
}
