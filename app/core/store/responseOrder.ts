const runs = new Map<string, number>();

function begin(key: string): number {
  const run = (runs.get(key) ?? 0) + 1;
  runs.set(key, run);
  return run;
}

/**
 * For effects of which the newest run counts per record and not per action: `const isNewest = trackLatestRun(key)` before
 * the request, and after it only the newest run stores its answer.
 */
export function trackLatestRun(key: string): () => boolean {
  const run = begin(key);
  return () => runs.get(key) === run;
}

const counted = new Map<string, number>();

/**
 * For answers that may overtake each other: `const counts = trackResponseOrder(key)` before the request, and after it the answer is
 * stored unless one that was asked for later has been. What has been changed counts as just asked for: `trackResponseOrder(key)()`.
 */
export function trackResponseOrder(key: string): () => boolean {
  const run = begin(key);
  return () => {
    if (run < (counted.get(key) ?? 0)) return false;
    counted.set(key, run);
    return true;
  };
}
