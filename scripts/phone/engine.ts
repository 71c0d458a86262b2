import { readFileSync } from 'node:fs';
import { constants, createContext, Script } from 'node:vm';
import { RECORD_EXECUTED_FILES } from './executedFiles';

/** Makes `Date` use the simulated clock. */
const SIMULATED_DATE = `Date = new Proxy(Date, {
  construct: (Real, args) => new Real(...(args.length ? args : [nativePerformanceNow()])),
  get: (Real, name) => (name === 'now' ? nativePerformanceNow : Real[name]),
})`;

/** Removes methods that Node has but the phone's engine (Hermes) doesn't. */
const REMOVED_METHODS = `for (const [owner, names] of [
  [Array.prototype, ['toReversed', 'toSorted', 'toSpliced', 'with']],
  [String.prototype, ['isWellFormed', 'toWellFormed']],
  [Array, ['fromAsync']],
  [Map, ['groupBy']],
  [Object, ['groupBy']],
  [Promise, ['try', 'withResolvers']],
]) for (const name of names) delete owner[name];`;

/** Compiled scripts, because all phones run the same bundle. */
const scripts = new Map<string, Script>();
function compile(code: string, filename: string): Script {
  const script = scripts.get(code) ?? new Script(code, { filename });
  scripts.set(code, script);
  return script;
}

/** Runs the bundle as the phone's engine would. */
export function createEngine(globals: Record<string, unknown>) {
  // With `DONT_CONTEXTIFY`, Node accesses global variables 40 times faster than with a global object of our own.
  const names: Record<string, unknown> = Object.assign(createContext(constants.DONT_CONTEXTIFY), globals);
  const run = (code: string, filename: string) => compile(code, filename).runInContext(names);
  return {
    /** The global variables of the bundle. */
    names,
    run(file: string) {
      run(REMOVED_METHODS, 'removed methods');
      run(SIMULATED_DATE, 'simulated date');
      run(RECORD_EXECUTED_FILES, 'executed files');
      run(readFileSync(file, 'utf8'), 'index.android.bundle');
    },
  };
}
