import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { buildForPhone } from './build';
import { exitWithError, readArguments, readParams } from './commandLine';
import { readRouteName } from './crawl/screens';
import { createFileNameReader, findEagerFiles } from './phone/executedFiles';
import { failureScenarios } from './phone/failureScenarios';
import { Phone } from './phone/Phone';
import { PhonePair, type ScreenCase } from './phone/PhonePair';
import { screenCases } from './phone/screenCases';
import './testClock';
import { getTestUser } from './getTestUser';

const HELP = `npm run phone                                   opens every screen on a simulated Android phone, and tests it after
                                                failures: offline, a full disk, lost responses ...
npm run phone -- Screen ['{"param": 1}']        opens one screen and taps everything on it

scripts/phone/README.md explains the problems that it reports.

  --as 13800000001     logs in as the user with this mobile number (default: one who has data on the screen)
  --only screens       opens only the screens; --only failures runs only the failure scenarios`;

const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/**
 * Compiles the bundle to bytecode. This fails if the code uses syntax that the phone's engine (Hermes) doesn't support.
 */
async function compileToBytecode(script: string) {
  const compiler = `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform]}`;
  await promisify(execFile)(compiler, ['-O0', '-w', '-emit-binary', '-out', `${script}.hbc`, script]);
}

/** Prints the problems. Returns whether there are none. */
function report(name: string, problems: string[]): boolean {
  if (problems.length) console.log(`✗ ${name}`);
  for (const problem of problems) console.log(problem.replace(/^/gm, '    '));
  return problems.length === 0;
}

const nameOf = ({ route, params, taps = [] }: ScreenCase) =>
  [route, params && JSON.stringify(params), ...taps].filter(Boolean).join(' ');

/** Opens every screen as the given user, or by default as one who has data on it. */
async function openEveryScreen(script: string, as?: string): Promise<boolean[]> {
  const getUser = ({ route }: ScreenCase) => as ?? getTestUser(route);
  const namesOf = createFileNameReader(script);
  const outcomes = [];
  for (const user of new Set(screenCases.map(getUser))) {
    const phones = await PhonePair.start(script, user);
    const early = findEagerFiles(namesOf(phones.executedFiles)).map(
      (name) => `${name} is loaded at startup, but not needed there`,
    );
    outcomes.push(report(`start as ${user}`, [...phones.takeProblems(), ...early]));
    for (const screenCase of screenCases.filter((one) => getUser(one) === user))
      outcomes.push(report(nameOf(screenCase), await phones.compare(screenCase)));
    await phones.end();
  }
  return outcomes;
}

async function checkFailureScenarios(script: string): Promise<boolean[]> {
  const outcomes = [];
  for (const [name, runScenario] of Object.entries(failureScenarios))
    outcomes.push(report(name, await runScenario(script)));
  return outcomes;
}

const MAX_TAPS = 200;
/** Pressing back once may only hide the keyboard. */
const MAX_BACK_PRESSES = 3;

/** Taps everything on a screen once, including what appears after a tap, and returns from the screens that open. */
async function tapEverything(phone: Phone, route: string, params: object): Promise<boolean[]> {
  const open = () => phone.open(route, params);
  const getScreens = () => {
    const { routes } = phone.app.store.getState().router;
    return routes
      .map(({ routeName, routes: tabs, index = 0 }) => tabs?.[index].routeName ?? routeName)
      .join(' > ');
  };
  await open();
  const outcomes = [report(route, phone.takeProblems())];
  const home = getScreens();
  const tapped = new Set<string>();
  /**
   * For each button, how many taps had been made when it first appeared. The newest buttons are tapped first, because
   * they may cover the others, for example in a dialog.
   */
  const firstSeenAt = new Map<string, number>();
  const age = ({ label }: { label: string }) => outcomes.length - (firstSeenAt.get(label) ?? 0);
  const untapped = () => phone.screen.buttons().filter(({ label }) => !tapped.has(label));
  const goBackWhile = async (isWanted: () => boolean) => {
    for (let press = 0; press < MAX_BACK_PRESSES && isWanted(); press += 1) await phone.back();
  };
  while (outcomes.length < MAX_TAPS) {
    const here = getScreens();
    // Close dialogs and sheets in which everything has been tapped.
    await goBackWhile(() => getScreens() === here && !untapped().length);
    if (getScreens() !== here) break;
    const buttons = untapped();
    for (const { label } of buttons) if (!firstSeenAt.has(label)) firstSeenAt.set(label, outcomes.length);
    const [next] = buttons.sort((one, other) => age(one) - age(other));
    if (!next) break;
    tapped.add(next.label);
    await phone.tap(next.view);
    const problems = phone.takeProblems();
    const destination = getScreens() === home ? '' : ` → ${getScreens()}`;
    outcomes.push(report(`${next.label}${destination}`, problems));
    if (!problems.length) console.log(`✓ ${next.label}${destination}`);
    await goBackWhile(() => getScreens() !== home && getScreens().startsWith(home));
    if (getScreens() !== home) await open();
  }
  return outcomes;
}

async function main() {
  const { values, positionals } = readArguments(HELP, {
    allowPositionals: true,
    options: {
      as: { type: 'string' },
      only: { type: 'string' },
    },
  });
  const [name, json] = positionals;
  const route = name && readRouteName(name);
  const params = readParams(json);
  const { only } = values;
  if (only && only !== 'screens' && only !== 'failures')
    exitWithError(`--only must be "screens" or "failures", not "${only}"`);
  const script = await buildForPhone();
  const runTests = async () => {
    if (!route)
      return [
        ...(only === 'screens' ? [] : await checkFailureScenarios(script)),
        ...(only === 'failures' ? [] : await openEveryScreen(script, values.as)),
      ];
    const phone = await Phone.start(script, values.as ?? getTestUser(route));
    return tapEverything(phone, route, params);
  };
  const [outcomes] = await Promise.all([runTests(), only !== 'failures' && compileToBytecode(script)]);
  const failed = outcomes.filter((isFine) => !isFine).length;
  console.log(`\nTests: ${outcomes.length - failed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}

// End the process, because timers of the app may still be running.
main()
  .catch((failure: Error) => {
    console.error(failure.message);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
