import { readArguments } from './commandLine';
import { runSteps } from './steps';

readArguments(`npm run check     checks format, lint and types, and runs the unit tests that your changes can break

To fix the format and the order of imports: npx biome check --write .
To run the unit tests of a folder: npx jest app/core`);

/** The checks to run before each commit. */
runSteps([
  { name: 'format and lint', command: 'biome check --error-on-warnings .' },
  { name: 'types', command: 'tsc --noEmit -p .' },
  { name: 'tests of what changed', command: 'jest --changedSince=main --passWithNoTests' },
]);
