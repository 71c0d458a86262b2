import { findBrowser } from './browser/findBrowser';
import { installSafari } from './browser/safari';
import { runSteps } from './steps';

// Found or installed now, and not by several steps at once.
process.env.CHROMIUM = findBrowser();
installSafari();

/** Jest and the played phone throw away whole screens by the hundred: more room for them, tidied by one thread, is less work. */
const NODE_WITH_MORE_MEMORY = 'node --max-semi-space-size=64 --single-threaded-gc';
const SIMULATED_PHONE = `${NODE_WITH_MORE_MEMORY} --import tsx scripts/phone.ts`;

/** Everything that must hold before a change lands. */
runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  // The other processors are for what runs beside it.
  { name: 'tests', command: `${NODE_WITH_MORE_MEMORY} node_modules/jest/bin/jest.js --maxWorkers=75%` },
  { name: 'screens on a phone', command: `${SIMULATED_PHONE} --only screens` },
  { name: 'hardships of a phone', command: `${SIMULATED_PHONE} --only hardships` },
  { name: 'browser build', command: 'tsx scripts/build.ts' },
  { name: 'journeys', command: 'playwright test', after: ['browser build'] },
]);
