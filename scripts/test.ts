import { findBrowser } from './browser/findBrowser';
import { installSafari } from './browser/safari';
import { runSteps } from './steps';

// Found or installed now, and not by several steps at once.
process.env.CHROMIUM = findBrowser();
installSafari();

/** The played phone throws away whole screens by the hundred: more room for them, tidied by one thread, is less work. */
const TIDYING = '--max-semi-space-size=64 --single-threaded-gc';

/** Everything that must hold before a change lands. */
runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'tests', command: 'jest' },
  { name: 'phone', command: `node ${TIDYING} --import tsx scripts/phone.ts` },
  { name: 'browser build', command: 'tsx scripts/build.ts' },
  { name: 'journeys', command: 'playwright test', after: ['browser build'] },
]);
