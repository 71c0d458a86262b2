/**
 * Rejects when the work takes too long, so that nobody waits for ever. The signal then tells the work to stop. Work that
 * tells of its progress has as much time again from there.
 */
export async function withTimeout<Result>(
  patienceMs: number,
  work: (signal: AbortSignal, tellProgress: () => void) => Promise<Result>,
): Promise<Result> {
  const stop = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = () => {};
  const late = new Promise<never>((_, reject) => {
    wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(new Error(`No answer came within ${patienceMs / 1000} s`));
        stop.abort();
      }, patienceMs);
    };
  });
  wait();
  return Promise.race([work(stop.signal, wait), late]).finally(() => clearTimeout(timer));
}
