import { readFileSync } from 'node:fs';
import { constants, createContext, Script } from 'node:vm';
import { RECORD_EXECUTED_FILES } from './filesRun';

/** The script's dates follow the phone's clock. */
const SIMULATED_DATE = `Date = new Proxy(Date, {
  construct: (Real, args) => new Real(...(args.length ? args : [nativePerformanceNow()])),
  get: (Real, name) => (name === 'now' ? nativePerformanceNow : Real[name]),
})`;

/** The phone's engine has nothing of what the language got after 2022 but `findLast`; Node has it all. */
const REMOVED_METHODS = `for (const [owner, names] of [
  [Array.prototype, ['toReversed', 'toSorted', 'toSpliced', 'with']],
  [String.prototype, ['isWellFormed', 'toWellFormed']],
  [Array, ['fromAsync']],
  [Map, ['groupBy']],
  [Object, ['groupBy']],
  [Promise, ['try', 'withResolvers']],
]) for (const name of names) delete owner[name];`;

/** All phones run the same script: it is translated once. */
const scripts = new Map<string, Script>();
function compile(code: string, filename: string): Script {
  const script = scripts.get(code) ?? new Script(code, { filename });
  scripts.set(code, script);
  return script;
}

/** Runs the app's script as the phone's engine does. */
export function createEngine(globals: Record<string, unknown>) {
  // Around an object of ours Node would look there for each global name, which takes forty times as long.
  const names: Record<string, unknown> = Object.assign(createContext(constants.DONT_CONTEXTIFY), globals);
  const run = (code: string, filename: string) => compile(code, filename).runInContext(names);
  return {
    /** All that the script knows by a global name. */
    names,
    run(file: string) {
      run(REMOVED_METHODS, 'age');
      run(SIMULATED_DATE, 'clockwork');
      run(RECORD_EXECUTED_FILES, 'noting');
      run(readFileSync(file, 'utf8'), 'index.android.bundle');
    },
  };
}
