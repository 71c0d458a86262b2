const runs = new Map<string, number>();

function begin(key: string): number {
  const run = (runs.get(key) ?? 0) + 1;
  runs.set(key, run);
  return run;
}

/**
 * Returns a function that checks whether this is still the newest run for a key, for example for a record's ID. Call
 * `const isLatest = trackLatestRun(key)` before the request, and store the response only if `isLatest()`.
 *
 * To allow only the newest run of a whole effect, use `latest` in its model instead.
 */
export function trackLatestRun(key: string): () => boolean {
  const run = begin(key);
  return () => runs.get(key) === run;
}

const newestStored = new Map<string, number>();

/**
 * Prevents an old response from replacing a newer one. Unlike with `trackLatestRun`, a response is also stored while a
 * newer request is in flight. Call `const isCurrent = trackResponseOrder(key)` before the request, and store the
 * response only if `isCurrent()`.
 *
 * After a local change, call `trackResponseOrder(key)()`, so that responses to earlier requests are ignored.
 */
export function trackResponseOrder(key: string): () => boolean {
  const run = begin(key);
  return () => {
    if (run < (newestStored.get(key) ?? 0)) return false;
    newestStored.set(key, run);
    return true;
  };
}
