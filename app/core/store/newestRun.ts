const runs = new Map<string, number>();

/**
 * For effects of which the newest run counts per record and not per action: `const isNewest = newestRun(key)` before
 * the request, and after it only the newest run stores its answer.
 */
export function newestRun(key: string): () => boolean {
  const run = (runs.get(key) ?? 0) + 1;
  runs.set(key, run);
  return () => runs.get(key) === run;
}
