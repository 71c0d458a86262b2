import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages';
import { buildForPhone } from './build';
import { readArguments } from './commandLine';
import { allScreens, readRouteName } from './crawl/screens';
import { checkAccountSwitch } from './monkey/checkAccountSwitch';
import { Monkey } from './monkey/Monkey';
import './testClock';

const HELP = `npm run monkey -- [options]     monkey test: taps, types and goes back at random on a simulated phone with a slow,
                                unreliable connection

Reports crashes, screens that load forever, duplicate writes and wrong amounts in the local backend. To repeat a run, use
the same --as and --seed.

  --as 13800000001     user who runs the app, or 'guest'; repeat it for several (default: one of each kind)
  --seed 1             seed of the first run
  --runs 1             number of runs for each user; each has the next seed
  --steps 400          number of steps in a run
  --reliable           uses a reliable connection
  --verbose            prints every step

npm run monkey -- --switch-user [Screen ...]     leaves each screen while its requests are pending, logs in as another
                                                 user, and reports any data of the first user that is still there`;

/** Mobile numbers of shoppers, employees, promoters and partner shops, and a guest. */
const TEST_USERS = [
  '13800000001',
  '13800000005',
  '13800000004',
  '13800000002',
  'guest',
  '13800000014',
  '13800000006',
  '13800000007',
];

/** All screens that a logged-in user can open. `OnlineShop` is a separate part of the website. */
const everyScreen = allScreens.filter((name) => !isLoginScreen(name) && name !== 'OnlineShop');

const summary = (tests: number, failed: number) => {
  console.log(`\nTests: ${tests - failed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
};

async function checkAccountSwitches(screens: RouteName[]) {
  const script = await buildForPhone();
  let failed = 0;
  for (const screen of screens) {
    const found = await checkAccountSwitch(script, screen);
    if (!found.length) continue;
    failed += 1;
    console.log(`✗ ${screen}\n    ${found.join('\n    ')}`);
  }
  summary(screens.length, failed);
}

async function main() {
  const { values, positionals } = readArguments(HELP, {
    allowPositionals: true,
    options: {
      'switch-user': { type: 'boolean', default: false },
      as: { type: 'string', multiple: true, default: TEST_USERS },
      seed: { type: 'string', default: '1' },
      runs: { type: 'string', default: '1' },
      steps: { type: 'string', default: '400' },
      reliable: { type: 'boolean', default: false },
      verbose: { type: 'boolean', default: false },
    },
  });
  if (values['switch-user'])
    return checkAccountSwitches(positionals.length ? positionals.map(readRouteName) : everyScreen);
  const script = await buildForPhone();
  const log = values.verbose ? console.log : () => {};
  const first = Number(values.seed);
  let failed = 0;
  for (let seed = first; seed < first + Number(values.runs); seed += 1)
    for (const as of values.as) {
      console.log(`${as}, seed ${seed}`);
      const mobile = as === 'guest' ? undefined : as;
      const monkey = await Monkey.start({ script, mobile, seed, hasGoodNetwork: values.reliable, log });
      if (await monkey.play(Number(values.steps))) failed += 1;
    }
  summary(values.as.length * Number(values.runs), failed);
}

// End the process, because timers of the app may still be running.
main()
  .catch((failure: Error) => {
    console.error(failure);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
