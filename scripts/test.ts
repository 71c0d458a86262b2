import { runSteps } from './steps';

runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'tests', command: 'jest' },
]);
