import { spawn } from 'node:child_process';

/**
 * A command to run. If its output ends with "Tests: N passed, N failed", these numbers are added to the total.
 * Otherwise it counts as one test.
 */
export interface Step {
  name: string;
  command: string;
  env?: Record<string, string>;
  /** Names of steps that must end before this one starts. */
  after?: string[];
}

interface Outcome {
  passed: number;
  failed: number;
}

/**
 * A line about skipped tests. It is printed even if the step succeeds, so that they aren't mistaken for tests that have
 * passed.
 */
const SKIPPED_LINE = /^Skipped .*$/gm;
const CLOSING_LINE = /^Tests: (\d+) passed, (\d+) failed$/gm;

/** Keeps Expo from using the network: no telemetry, no version checks, no download of a debugger. */
export const offline = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_UNSTABLE_HEADLESS: '1' };

function run({ command, env }: Step): Promise<{ code: number | null; output: string }> {
  return new Promise((resolve) => {
    const child = spawn(command, {
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, ...offline, CI: '1', ...env },
    });
    let output = '';
    const collect = (data: Buffer) => {
      output += data;
    };
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.on('close', (code) => resolve({ code, output }));
  });
}

function getOutcome(code: number | null, output: string): Outcome {
  const [, passed, failed] = [...output.matchAll(CLOSING_LINE)].at(-1) ?? [];
  const counted =
    passed === undefined ? { passed: code === 0 ? 1 : 0, failed: 0 } : { passed: +passed, failed: +failed };
  // A command may fail although none of its tests did.
  return code === 0 || counted.failed > 0 ? counted : { ...counted, failed: 1 };
}

async function report(step: Step): Promise<Outcome> {
  const begun = Date.now();
  const { code, output } = await run(step);
  const outcome = getOutcome(code, output);
  const seconds = ((Date.now() - begun) / 1000).toFixed(1);
  console.log(`${outcome.failed ? '✗' : '✓'} ${step.name} (${seconds} s)`);
  if (outcome.failed) console.log(output.replace(CLOSING_LINE, '').trimEnd());
  else for (const [line] of output.matchAll(SKIPPED_LINE)) console.log(line);
  return outcome;
}

/** Runs the steps in parallel, prints the output of those that fail, and then the total. */
export async function runSteps(steps: Step[]) {
  const running = new Map<string, Promise<Outcome>>();
  const begin = async (step: Step): Promise<Outcome> => {
    await Promise.all((step.after ?? []).map((name) => running.get(name)));
    return report(step);
  };
  for (const step of steps) running.set(step.name, begin(step));
  const outcomes = await Promise.all(running.values());
  const sum = (count: (outcome: Outcome) => number) => outcomes.reduce((all, one) => all + count(one), 0);
  const failed = sum((outcome) => outcome.failed);
  if (failed) process.exitCode = 1;
  console.log(`\nTests: ${sum((outcome) => outcome.passed)} passed, ${failed} failed`);
}
