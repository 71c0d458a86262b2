/**
 * Rejects when the work takes too long, so that nobody waits for ever. The signal then tells the work to stop.
 */
export async function inTime<Result>(
  patienceMs: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const stop = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error(`No answer came within ${patienceMs / 1000} s`));
      stop.abort();
    }, patienceMs);
  });
  return Promise.race([work(stop.signal), late]).finally(() => clearTimeout(timer));
}
