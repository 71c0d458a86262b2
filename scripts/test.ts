import { findBrowser } from './browser/findBrowser';
import { installSafari } from './browser/safari';
import { readArguments } from './commandLine';
import { runSteps } from './steps';

readArguments(`npm test     runs all checks: format, lint, types, unit tests, the simulated phone and the end-to-end tests

To run only some of them:
  npx jest app/core                    unit tests of a folder
  npm run phone                        simulated phone
  npx playwright test e2e/home.spec.ts end-to-end tests of a file`);

// Install the browsers now, so that the steps don't do it at the same time.
process.env.CHROMIUM = findBrowser();
installSafari();

/**
 * Jest and the simulated phone create and discard many screens. They run faster if Node collects garbage less often,
 * and on a single thread.
 */
const NODE_WITH_MORE_MEMORY = 'node --max-semi-space-size=64 --single-threaded-gc';
const SIMULATED_PHONE = `${NODE_WITH_MORE_MEMORY} --import tsx scripts/phone.ts`;

/** All checks to run before merging into `main`. */
runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  // Leave some processors to the other steps.
  { name: 'tests', command: `${NODE_WITH_MORE_MEMORY} node_modules/jest/bin/jest.js --maxWorkers=75%` },
  { name: 'screens on a phone', command: `${SIMULATED_PHONE} --only screens` },
  { name: 'failures on a phone', command: `${SIMULATED_PHONE} --only failures` },
  { name: 'browser build', command: 'tsx scripts/build.ts' },
  { name: 'end-to-end tests', command: 'playwright test', after: ['browser build'] },
]);
