import { runSteps } from './steps';

/** For every commit: what changed since `main`. */
runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'tests of what changed', command: 'jest --changedSince=main --passWithNoTests' },
]);
