import { type EffectOrigin, isStale } from './account';

/** One call of an effect. */
interface Run {
  action: { type: string };
  origin: EffectOrigin;
  result: Promise<unknown>;
}

type Observer = (run: Run) => void;

const observers = new Set<Observer>();
const inFlight = new Set<Run>();
let headStarts: Run[] = [];
let isHeadStart = false;

export function announceRun(run: Run) {
  if (isStale(run.origin)) return;
  inFlight.add(run);
  if (isHeadStart) headStarts.push(run);
  const end = () => inFlight.delete(run);
  // Forget a head start that has failed, so that the screen's components send the request again. In browsers they may
  // mount much later, because the screen's file has to be downloaded.
  const fail = () => {
    end();
    headStarts = headStarts.filter((headStart) => headStart !== run);
  };
  run.result.then(end, fail);
  for (const observer of [...observers]) observer(run);
}

/**
 * Marks every effect that starts inside `load` as a head start for the screen that is about to open. Its components then
 * don't start the same request again, even if the response has arrived before they mount.
 *
 * Note: works only up to the first `await`.
 */
export function asHeadStart(load: () => unknown) {
  headStarts = [];
  isHeadStart = true;
  try {
    load();
  } finally {
    isHeadStart = false;
  }
}

/**
 * Calls `observer` for each call of an effect from now on. Also calls it for those that are in flight, and for the head
 * starts of the current screen.
 */
export function observeRuns(observer: Observer): () => void {
  for (const run of new Set([...headStarts, ...inFlight])) if (!isStale(run.origin)) observer(run);
  observers.add(observer);
  return () => void observers.delete(observer);
}
