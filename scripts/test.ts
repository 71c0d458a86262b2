import { findBrowser } from './browser/findBrowser';
import { installSafari } from './browser/safari';
import { runSteps } from './steps';

// Found or installed now, and not by several steps at once.
process.env.CHROMIUM = findBrowser();
installSafari();

/** Everything that must hold before a change lands. */
runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'tests', command: 'jest' },
  { name: 'phone', command: 'tsx scripts/phone.ts' },
  { name: 'browser build', command: 'tsx scripts/build.ts' },
  { name: 'journeys', command: 'playwright test', after: ['browser build'] },
]);
