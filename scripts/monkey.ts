import { parseArgs } from 'node:util';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages';
import { buildForPhone } from './build';
import { allScreens } from './crawl/screens';
import { checkAccountSwitch } from './monkey/checkAccountSwitch';
import { Monkey } from './monkey/Monkey';
import './testClock';

const HELP = `npm run monkey       taps at random on the phone that is played here, while answers come late or get lost

  --as 13800000001     as this person, or as a guest; may be given several times
  --seed 1             which run: the same seed always gives the same one
  --runs 1             how many seeds follow
  --steps 400          taps, typed texts and back keys of one run
  --well               the network stays well
  --road               tells every step

npm run monkey -- --handover [Route ...]     leaves each screen while its answers are on their way, logs somebody else
                                             in, and names what the phone still knows of the first`;

/** Shoppers, a member of the sales network of each kind, and somebody who hasn't logged in. */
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

/** Nobody is logged in yet where one logs in, and the online shop is a page of the mall's website. */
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
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      handover: { type: 'boolean', default: false },
      as: { type: 'string', multiple: true, default: TEST_USERS },
      seed: { type: 'string', default: '1' },
      runs: { type: 'string', default: '1' },
      steps: { type: 'string', default: '400' },
      well: { type: 'boolean', default: false },
      road: { type: 'boolean', default: false },
      help: { type: 'boolean', short: 'h' },
    },
  });
  if (values.help) return console.log(HELP);
  if (values.handover)
    return checkAccountSwitches(positionals.length ? (positionals as RouteName[]) : everyScreen);
  const script = await buildForPhone();
  const log = values.road ? console.log : () => {};
  const first = Number(values.seed);
  let failed = 0;
  for (let seed = first; seed < first + Number(values.runs); seed += 1)
    for (const as of values.as) {
      console.log(`${as}, seed ${seed}`);
      const mobile = as === 'guest' ? undefined : as;
      const monkey = await Monkey.start({ script, mobile, seed, hasGoodNetwork: values.well, log });
      if (await monkey.play(Number(values.steps))) failed += 1;
    }
  summary(values.as.length * Number(values.runs), failed);
}

// Also ends what the app has left running.
main()
  .catch((failure: Error) => {
    console.error(failure);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
