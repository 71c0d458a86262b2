import { execFile } from 'node:child_process';
import { parseArgs, promisify } from 'node:util';
import type { RouteName } from 'app/pages';
import { buildForPhone } from './build';
import { failureScenarios } from './phone/failureScenarios';
import { createFileNameReader, findEagerFiles } from './phone/filesRun';
import { Phone } from './phone/Phone';
import { PhonePair, type ScreenCase } from './phone/PhonePair';
import { screenCases } from './phone/screenCases';
import './testClock';
import { getTestUser } from './getTestUser';

const HELP = `npm run phone                                  opens every screen on a phone that is played here
npm run phone -- [Route] ['{"param": 1}']      taps everything on one screen

  --as 13800000001     logged in as this person
  --only hardships     without the screens; --only screens leaves out the hardships`;

const TRANSLATORS: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Translates the script for the phone's engine, which knows less of the language than Node. */
async function translate(script: string) {
  const translator = `node_modules/hermes-compiler/hermesc/${TRANSLATORS[process.platform]}`;
  await promisify(execFile)(translator, ['-O0', '-w', '-emit-binary', '-out', `${script}.hbc`, script]);
}

/** Names what went wrong; answers whether nothing did. */
function report(name: string, faults: string[]): boolean {
  if (faults.length) console.log(`✗ ${name}`);
  for (const fault of faults) console.log(fault.replace(/^/gm, '    '));
  return faults.length === 0;
}

const nameOf = ({ route, params, taps = [] }: ScreenCase) =>
  [route, params && JSON.stringify(params), ...taps].filter(Boolean).join(' ');

/** Opens every screen as somebody who may see it, or all of them as one person. */
async function openEveryScreen(script: string, as?: string): Promise<boolean[]> {
  const getUser = ({ route }: ScreenCase) => as ?? getTestUser(route);
  const namesOf = createFileNameReader(script);
  const outcomes = [];
  for (const user of new Set(screenCases.map(getUser))) {
    const phones = await PhonePair.start(script, user);
    const early = findEagerFiles(namesOf(phones.filesRun)).map((name) => `${name} runs before it is needed`);
    outcomes.push(report(`start as ${user}`, [...phones.takeFaults(), ...early]));
    for (const look of screenCases.filter((one) => getUser(one) === user))
      outcomes.push(report(nameOf(look), await phones.compare(look)));
    await phones.end();
  }
  return outcomes;
}

async function checkFailureScenarios(script: string): Promise<boolean[]> {
  const outcomes = [];
  for (const [name, goThrough] of Object.entries(failureScenarios))
    outcomes.push(report(name, await goThrough(script)));
  return outcomes;
}

const MAX_TAPS = 200;
/** Of the back key: the first may only hide the keyboard. */
const MAX_BACK_PRESSES = 3;

/** Taps each thing on a screen once, those that a tap brings included, and comes back from where it leads. */
async function tapEverything(phone: Phone, route: string, params: object): Promise<boolean[]> {
  const open = () => phone.open(route, params);
  const place = () => {
    const { routes } = phone.app.store.getState().router;
    return routes
      .map(({ routeName, routes: tabs, index = 0 }) => tabs?.[index].routeName ?? routeName)
      .join(' > ');
  };
  await open();
  const outcomes = [report(route, phone.takeFaults())];
  const home = place();
  const tapped = new Set<string>();
  /** After how many taps a button came: what came last lies over the rest. */
  const cameAfter = new Map<string, number>();
  const age = ({ label }: { label: string }) => outcomes.length - (cameAfter.get(label) ?? 0);
  const untapped = () => phone.screen.buttons().filter(({ label }) => !tapped.has(label));
  const goBackWhile = async (isWanted: () => boolean) => {
    for (let press = 0; press < MAX_BACK_PRESSES && isWanted(); press += 1) await phone.back();
  };
  while (outcomes.length < MAX_TAPS) {
    const here = place();
    // What lies over the screen and has been gone through is closed.
    await goBackWhile(() => place() === here && !untapped().length);
    if (place() !== here) break;
    const buttons = untapped();
    for (const { label } of buttons) if (!cameAfter.has(label)) cameAfter.set(label, outcomes.length);
    const [next] = buttons.sort((one, other) => age(one) - age(other));
    if (!next) break;
    tapped.add(next.label);
    await phone.tap(next.view);
    const faults = phone.takeFaults();
    const led = place() === home ? '' : ` → ${place()}`;
    outcomes.push(report(`${next.label}${led}`, faults));
    if (!faults.length) console.log(`✓ ${next.label}${led}`);
    await goBackWhile(() => place() !== home && place().startsWith(home));
    if (place() !== home) await open();
  }
  return outcomes;
}

async function main() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      as: { type: 'string' },
      only: { type: 'string' },
      help: { type: 'boolean', short: 'h' },
    },
  });
  if (values.help) return console.log(HELP);
  const [route, params = '{}'] = positionals;
  const script = await buildForPhone();
  const { only } = values;
  const tryOut = async () => {
    if (!route)
      return [
        ...(only === 'screens' ? [] : await checkFailureScenarios(script)),
        ...(only === 'hardships' ? [] : await openEveryScreen(script, values.as)),
      ];
    const phone = await Phone.start(script, values.as ?? getTestUser(route as RouteName));
    return tapEverything(phone, route, JSON.parse(params));
  };
  const [outcomes] = await Promise.all([tryOut(), only !== 'hardships' && translate(script)]);
  const failed = outcomes.filter((isFine) => !isFine).length;
  console.log(`\nTests: ${outcomes.length - failed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}

// Also ends what the app has left running.
main()
  .catch((failure: Error) => {
    console.error(failure.message);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
