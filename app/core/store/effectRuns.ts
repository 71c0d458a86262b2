import { type EffectOrigin, isStale } from './effectOrigin';

/** One call of an effect. */
interface Run {
  action: { type: string };
  origin: EffectOrigin;
  result: Promise<unknown>;
}

type Observer = (run: Run) => void;

const observers = new Set<Observer>();
const inFlight = new Set<Run>();
let preloads: Run[] = [];
let isPreloading = false;

export function registerRun(run: Run) {
  if (isStale(run.origin)) return;
  inFlight.add(run);
  if (isPreloading) preloads.push(run);
  const end = () => inFlight.delete(run);
  // Forget a preload that has failed, so that the screen's components send the request again. In browsers they may
  // mount much later, because the screen's file has to be downloaded.
  const fail = () => {
    end();
    preloads = preloads.filter((preload) => preload !== run);
  };
  run.result.then(end, fail);
  for (const observer of [...observers]) observer(run);
}

/**
 * Marks every effect that starts inside `load` as a preload, and returns what `load` returns. Components that need the
 * same request afterwards don't start it again, even if the response has arrived by then.
 *
 * Note: works only up to the first `await`.
 */
export function runAsPreload<Result>(load: () => Result): Result {
  preloads = [];
  isPreloading = true;
  try {
    return load();
  } finally {
    isPreloading = false;
  }
}

/**
 * Calls `observer` for each call of an effect from now on. Also calls it for those that are in flight, and for the
 * preloads of the current screen.
 */
export function observeRuns(observer: Observer): () => void {
  for (const run of new Set([...preloads, ...inFlight])) if (!isStale(run.origin)) observer(run);
  observers.add(observer);
  return () => void observers.delete(observer);
}
